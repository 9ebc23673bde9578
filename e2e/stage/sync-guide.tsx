export { default } from '@/app/sync-guide';
