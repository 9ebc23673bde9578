export { default } from '@/app/comercial';
