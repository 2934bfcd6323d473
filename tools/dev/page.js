// Runs in every page of the dev server. Reloads the page when its files change, and shows build errors. On the
// glass it also shows what is being built.

(() => {
  const isHere = (name) =>
    name === 'page' || [...document.scripts].some(({ src }) => src.includes(`/${name}.`));

  const server = new EventSource('/changes');
  server.onmessage = ({ data }) => {
    if (JSON.parse(data).some(isHere)) {
      const glass = document.getElementById('glass')?.contentWindow ?? window;
      glass.keepPlace?.();
      location.reload();
    }
  };

  const progress = document.createElement('div');
  progress.id = 'build-progress';
  progress.role = 'status';
  progress.style.cssText =
    'position:fixed;inset:0;z-index:2147483646;display:flex;align-items:center;justify-content:center;' +
    'pointer-events:none;white-space:pre-line;text-align:center;font:14px/1.7 sans-serif;color:var(--second)';
  server.addEventListener('progress', ({ data }) => {
    const builds = JSON.parse(data);
    const isGlass = !document.getElementById('glass');
    if (!isGlass || builds.length === 0) {
      progress.remove();
      return;
    }
    // Files are found while others are compiled, so the final number is not known before the end.
    const lines = builds.map(({ name, built, found }) => `${name}: ${built} of at least ${found} files`);
    progress.textContent = ['Building for the first time', ...lines].join('\n');
    document.documentElement.append(progress);
  });

  window.showBuildError = (text) => {
    const panel = document.createElement('pre');
    panel.id = 'build-error';
    panel.textContent = text;
    panel.style.cssText =
      'position:fixed;inset:0;z-index:2147483647;margin:0;padding:24px;overflow:auto;white-space:pre-wrap;' +
      'font:13px/1.5 monospace;color:#fff;background:#5c1a1a';
    document.documentElement.append(panel);
  };
})();
