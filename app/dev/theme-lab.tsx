export { ThemeLabScreen as default } from '@/components/theme-lab/theme-lab-screen';
