// Host methods for tips, alerts and questions.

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

/**
 * Only style 1 is strong. `{ name: 'Delete', actionId: 'del', style: 1 }` becomes `{ id: 'del',
 * name: 'Delete', strong: true }`; a missing style gives false.
 */
const asChoices = (actions: Action[]) =>
  actions.map(({ name, actionId, style }) => ({ id: actionId, name, strong: style === 1 }));

export function dialogMethods(surface: HostSurface, channel: Channel, dispatcher: Dispatcher): Methods {
  let shown: Tip | undefined;
  return {
    showTips(tip: Tip) {
      // Remembered for `hideTips`. A message that follows a loading tip replaces it here, so the
      // next `hideTips` leaves the message on the glass.
      shown = tip;
      surface.showTip(tip);
    },
    /** Screens show a message and call this right after it, so only the loading indicator is hidden. */
    hideTips() {
      if (shown?.type === 'loading') {
        surface.hideTip();
      }
      shown = undefined;
    },
    showAlert({ rnAppId, alertId, title, desc, actions }: Alert) {
      if (actions.length === 0) {
        // Without actions there is only a close button, and the screen expects no response.
        void surface.ask({
          title,
          text: desc,
          choices: [{ id: 'close', name: '知道了' }],
          dismissId: 'close',
        });
        return;
      }
      const answer = surface.ask({ title, text: desc, choices: asChoices(actions) });
      // The call itself returns at once, without the choice. The choice follows as an event, whose
      // `alertId` and `rnAppId` tell which alert it answers.
      void answer.then((actionId) =>
        channel.emit({ subevent: 'AlertSelectionEvent', rnAppId, alertId, actionId }),
      );
    },
    async showConfirmDialog(dialog: { title: string; cancelTitle: string; ensureTitle: string }) {
      const choices = [
        { id: 'cancel', name: dialog.cancelTitle },
        { id: 'ensure', name: dialog.ensureTitle, strong: true },
      ];
      // Dismissing the dialog counts as cancelling, so the screen gets 0 as if "cancel" had been
      // tapped.
      const question = { title: dialog.title, choices, dismissId: 'cancel' };
      // Waiting through the dispatcher keeps an open question from counting as a busy host.
      // "ensure" gives 1, everything else 0.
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
      // Here the screen gets the chosen action's own id, or `dismissActionId` if the dialog is
      // dismissed.
      return { actionId: await dispatcher.waitForPerson(surface.ask(question)) };
    },
  };
}
