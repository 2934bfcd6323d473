// The phone's settings, and the button that resets the phone.

import type { DeviceChange } from '../../host/control';
import type { AccountName } from '../../server/data/accounts';
import { button, make } from '../dom';
import { onGlass, withGlass } from './glass';
import { changeSettings, type Switch, setting, switches } from './settings';

interface Actions {
  /** Loads the glass again with the current settings. */
  restart(): void;
  /** Called when the size of the phone's case has changed. */
  resize(): void;
}

function choices({ key, name, values }: Switch, choose: (value: string) => void): HTMLElement {
  // Not a `fieldset`: Safari draws its `legend` on the upper edge, whatever the CSS says.
  const title = make('div', 'name', name);
  title.id = `${key}-name`;
  const group = make('div', `switch ${key}`, title);
  group.role = 'radiogroup';
  group.setAttribute('aria-labelledby', title.id);
  // Sizes are sorted, wherever the default is in the list. Names keep their order.
  for (const [value, label] of values.toSorted(([a], [b]) => Number(a) - Number(b) || 0)) {
    const input = make('input');
    input.type = 'radio';
    input.name = key;
    input.value = value;
    input.checked = setting(key) === value;
    input.onchange = () => choose(value);
    group.append(make('label', '', input, make('span', '', label)));
  }
  return group;
}

export function switchPanel({ restart, resize }: Actions): HTMLElement {
  const live: Record<string, (value: string) => DeviceChange> = {
    theme: (theme) => ({ theme }) as DeviceChange,
    network: (network) => ({ network }) as DeviceChange,
    editor: (isOn) => ({ editor: isOn === '1' }),
    recommend: (recommend) => ({ recommend }) as DeviceChange,
  };

  function choose(key: string, value: string): void {
    changeSettings({ [key]: value });
    if (key === 'theme') {
      document.documentElement.dataset.theme = value;
    }
    if (key in live) {
      withGlass(({ phone }) => phone.device(live[key](value)));
    } else if (key === 'account') {
      withGlass(({ host }) => host.logIn(value as AccountName));
    } else if (key === 'os') {
      restart();
    }
    resize();
  }

  const reset = button('plain', ['Reset the phone'], () =>
    withGlass(({ phone }) => {
      phone.reset();
      restart();
    }),
  );
  reset.title = 'Storage, stored records and the sample world as new';
  const useUp = button('plain', ["Use up today's free time"], () =>
    withGlass(({ phone }) => phone.useUpFreeTime()),
  );
  const panel = make(
    'section',
    'switches',
    make('h2', '', 'Phone'),
    ...switches.map((row) => choices(row, (value) => choose(row.key, value))),
    useUp,
    reset,
  );

  // A guest who logs in on the phone stays logged in, so the switch and the address are updated.
  onGlass(({ host }) =>
    host.device.listen(() => {
      const { account } = host.device.current;
      const input = panel.querySelector<HTMLInputElement>(`[name="account"][value="${account}"]`);
      if (!input || input.checked) {
        return;
      }
      input.checked = true;
      changeSettings({ account });
    }),
  );
  return panel;
}
