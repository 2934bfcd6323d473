/*
 * Compares the height that each section states in its `aria-label` with the height that the
 * browser draws, at five widths.
 */
import { journey } from './journey';

journey(
  'store sections have the heights that lists reserve for them',
  '?screen=TestSectionHeights',
  async ({ page }) => {
    const sections = page.getByTestId('section');
    for (const width of [320, 375, 414, 768, 1024]) {
      await page.setViewportSize({ width, height: 812 });
      await page.evaluate(() => phone.idle());
      await sections.first().waitFor();
      const heights = await sections.evaluateAll((elements) =>
        elements.map((element) => ({
          reserved: Number(element.getAttribute('aria-label')),
          drawn: element.getBoundingClientRect().height,
        })),
      );
      // Two empty lists would be equal, so at least one section is required.
      expect(heights.length).toBeGreaterThan(0);
      // The width is in both objects only so that a failure names it.
      expect({ width, drawn: heights.map(({ drawn }) => drawn) }).toEqual({
        width,
        drawn: heights.map(({ reserved }) => reserved),
      });
    }
  },
);
