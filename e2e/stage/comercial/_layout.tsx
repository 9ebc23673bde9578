export { default } from '@/app/comercial/_layout';
