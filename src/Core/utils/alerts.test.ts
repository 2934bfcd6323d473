/*
 * Opens three alerts on screen 7, where the second 'rain' replaces the first, then answers in
 * another order; the repeated 'rain' answer finds no listener left.
 */
import { emit } from 'tests/screenTest';
import { chooseInAlert } from './alerts';

test('each of two alerts on a screen gets its own answer, and an alert that is shown again answers once', async () => {
  const choices: string[] = [];
  for (const alertId of ['rain', 'rain', 'sea']) {
    chooseInAlert({ rnAppId: 7, alertId, actions: [] }, (actionId) => choices.push(`${alertId} ${actionId}`));
  }
  for (const alertId of ['sea', 'rain', 'rain']) {
    await emit({ subevent: 'AlertSelectionEvent', alertId, actionId: '1' });
  }
  expect(choices).toEqual(['sea 1', 'rain 1']);
});
