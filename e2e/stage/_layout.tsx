/** The stage stands in the real shell: its pages see the app's own providers, stores and overlays. */
export { default, unstable_settings } from '@/app/_layout';
