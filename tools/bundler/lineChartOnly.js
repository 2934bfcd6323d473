// Replaces the entry of "react-native-chart-kit", which would add six kinds of charts and a geometry library
// to the bundle. The screens use only line charts. To use another kind, export it here.

export { default as LineChart } from '../../node_modules/react-native-chart-kit/dist/charts/line';
