// What "react-native-chart-kit" means in a bundle. The package's own entry brings all six kinds of chart and a geometry
// library; the screens draw line charts only. Another kind needs its line here.

export { default as LineChart } from '../../node_modules/react-native-chart-kit/dist/charts/line';
