// Tips, alerts and questions: what the phone says to a person, and what the person answers.

import type { Channel } from './channel';
import type { Dispatcher, Methods } from './dispatcher';
import type { HostSurface, Tip } from './surface';

interface Action {
  name: string;
  actionId: string;
  style?: number;
}

interface Alert {
  rnAppId?: number;
  alertId: string;
  title?: string;
  desc?: string;
  actions: Action[];
}

const asChoices = (actions: Action[]) =>
  actions.map(({ name, actionId, style }) => ({ id: actionId, name, strong: style === 1 }));

export function dialogMethods(surface: HostSurface, channel: Channel, dispatcher: Dispatcher): Methods {
  let shown: Tip | undefined;
  return {
    showTips(tip: Tip) {
      shown = tip;
      surface.showTip(tip);
    },
    /** Screens show a message and hide at once; only the sign of waiting is meant. */
    hideTips() {
      if (shown?.type === 'loading') {
        surface.hideTip();
      }
      shown = undefined;
    },
    showAlert({ rnAppId, alertId, title, desc, actions }: Alert) {
      if (actions.length === 0) {
        // There is nothing to choose, so the screen hears nothing.
        void surface.ask({
          title,
          text: desc,
          choices: [{ id: 'close', name: '知道了' }],
          dismissId: 'close',
        });
        return;
      }
      const answer = surface.ask({ title, text: desc, choices: asChoices(actions) });
      void answer.then((actionId) =>
        channel.emit({ subevent: 'AlertSelectionEvent', rnAppId, alertId, actionId }),
      );
    },
    async showConfirmDialog(dialog: { title: string; cancelTitle: string; ensureTitle: string }) {
      const choices = [
        { id: 'cancel', name: dialog.cancelTitle },
        { id: 'ensure', name: dialog.ensureTitle, strong: true },
      ];
      const question = { title: dialog.title, choices, dismissId: 'cancel' };
      return (await dispatcher.waitForPerson(surface.ask(question))) === 'ensure' ? 1 : 0;
    },
    async showWebviewDialog(dialog: {
      title: string;
      url: string;
      actions: Action[];
      dismissActionId: string;
    }) {
      const { title, url: address, actions, dismissActionId: dismissId } = dialog;
      const question = { title, address, choices: asChoices(actions), dismissId };
      return { actionId: await dispatcher.waitForPerson(surface.ask(question)) };
    },
  };
}
