/*
 * Lists the radio cards as a single sample without props.
 */
import RadioCards from './RadioCards';

export const samples = [{ title: 'Radio cards, connected to the player', render: () => <RadioCards /> }];
