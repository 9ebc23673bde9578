export { default } from '@/app/erp-guide';
