export { requireNativeComponent as default } from './hostViews';
