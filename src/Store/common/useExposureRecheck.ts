export { useExposureRecheck } from 'src/Core/hooks/useExposureRecheck';
