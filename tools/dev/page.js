// Runs in every page of the dev server. Reloads the page when its files change, and shows build errors.

(() => {
  const isHere = (name) =>
    name === 'page' || [...document.scripts].some(({ src }) => src.includes(`/${name}.`));

  new EventSource('/changes').onmessage = ({ data }) => {
    if (JSON.parse(data).some(isHere)) {
      location.reload();
    }
  };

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
