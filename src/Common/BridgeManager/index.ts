export { default } from './BridgeManager';
