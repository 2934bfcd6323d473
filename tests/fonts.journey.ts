/*
 * Loads each registered font and measures text on a canvas to show which characters the font
 * itself provides.
 */
import { journey } from './journey';

journey(
  'every font of the phone loads, with its own digits and a narrow dot',
  '?empty=1',
  async ({ page }) => {
    const widths = await page.evaluate(async () => {
      const faces = await Promise.all([...document.fonts].map((face) => face.load()));
      const context = document.createElement('canvas').getContext('2d') as CanvasRenderingContext2D;
      return faces.map(({ family, weight }) => {
        // A missing character is drawn from the fallback in `others`. Equal widths with serif and
        // monospace therefore mean that the font has its own digits.
        const width = (text: string, others: string) => {
          context.font = `${weight.split(' ')[0]} 100px ${family},${others}`;
          return context.measureText(text).width;
        };
        return {
          family,
          hasFigures: width('1.2', 'serif') === width('1.2', 'monospace'),
          dot: width('·', 'serif'),
        };
      });
    });
    expect(widths.length).toBeGreaterThan(10);
    for (const { family, hasFigures, dot } of widths) {
      expect({ family, hasFigures, hasNarrowDot: dot < 40 }).toEqual({
        family,
        hasFigures: true,
        hasNarrowDot: true,
      });
    }
  },
);
