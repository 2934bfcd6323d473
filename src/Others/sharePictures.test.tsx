import { hostViews, parentView, render } from 'tests/screenTest';
import { PassagePicture } from './ShareAlbumAsImage/pictures';
import WeeklyCard from './ShareWeeklyInfoAsImage/WeeklyCard';

// In a gradient, iOS loses views that are inserted later, and moves host views to the corner.
test.each([
  [
    'a week',
    <WeeklyCard key="week" info={{ user: {}, hints: '' }} height={560} link="" onLayout={() => {}} />,
  ],
  ['a passage', <PassagePicture key="passage" shared={{}} darkMode={false} avatar="" />],
])('in the picture of %s, no group is flattened into the gradient', async (_name, picture) => {
  await render(picture);
  const [gradient] = hostViews('BVLinearGradient');
  const groups = hostViews('View', gradient).filter((view) => parentView(view) === gradient);
  expect(groups.length).toBeGreaterThan(0);
  expect(groups.every(({ props }) => props.collapsable === false)).toBe(true);
});
