export { randomSource } from './index.web';
