import RadioCards from './RadioCards';

export const samples = [{ title: 'Radios, which go with the player', render: () => <RadioCards /> }];
