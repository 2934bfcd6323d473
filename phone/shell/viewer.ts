// Full-screen picture viewer. Swipes and the arrow keys change the picture; a tap closes the viewer.

import type { PicturePreview } from '../host/surface';
import { button, make } from './dom';
import { openDialog } from './questions';

/**
 * Opens the dialog at once with empty pictures. Each one is filled in when its address arrives, so
 * a slow or failed picture doesn't hold up the others.
 */
export function preview(pictures: PicturePreview, refuse: (sentence: string) => void): void {
  const { urls, targetIndex = 0, showOperableButton, positiveButtonText, negativeButtonText } = pictures;
  let close = async () => {};
  const pages = urls.map((url) => {
    const picture = make('img');
    picture.alt = '';
    const fail = () => refuse('图片加载失败');
    // Without the host's picture function, the URL itself is used as the address.
    const draw = globalThis.orviaHost?.picture?.(url, fail) ?? Promise.resolve(url);
    draw.then((address) => {
      picture.src = address;
    }, fail);
    return picture;
  });
  const strip = make('div', 'reel', ...pages);
  strip.tabIndex = 0;
  strip.onclick = () => void close();
  const count = make('output', 'place');
  strip.onscroll = () => {
    // Rounds to the nearest picture: scrolled by 800 at a width of 375 is 2.13, so the third
    // picture is counted.
    count.textContent = `${Math.round(strip.scrollLeft / strip.clientWidth) + 1} / ${urls.length}`;
  };
  const content = make('div', 'pictures', strip);
  if (urls.length > 1) {
    content.append(count);
  }
  if (showOperableButton) {
    // The positive button only reports that the phone can't do this, and the viewer stays open.
    const refuseChange = () => refuse(`这部手机不能${positiveButtonText ?? '更换图片'}`);
    content.append(
      make(
        'div',
        'choices over-picture',
        button('choice', [negativeButtonText ?? '取消'], () => void close()),
        button('choice strong', [positiveButtonText ?? '更换图片'], refuseChange),
      ),
    );
  }
  close = openDialog('viewer', content, () => void close());
  // Must follow openDialog(), because the strip has no width until it is laid out. Index 2 at a
  // width of 375 scrolls to 750.
  strip.scrollLeft = targetIndex * strip.clientWidth;
}
