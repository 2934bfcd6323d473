/*
 * Samples of the rating card for a single album, with many ratings, few or none.
 */
import type { AlbumRatingDetail } from 'src/Common/NativeModelManager/records';
import AlbumRatingCard from 'src/Core/Components/AlbumRatingCard';

/**
 * Returns a function, so the card is created only when its sample is rendered. Without an argument
 * the detail is undefined, which is the case of an album without ratings.
 */
const card = (albumRatingDetail?: AlbumRatingDetail) => () => (
  <AlbumRatingCard albumInfo={{ albumId: 'a1', name: '雾港来信' }} albumInfoExtra={{ albumRatingDetail }} />
);

export const samples = [
  {
    title: 'Album rating',
    render: card({ score: 92, good: 2974, fair: 196, poor: 98 }),
  },
  {
    title: 'Album rating from many listeners, including the viewer',
    render: card({ score: 100, good: 128_640, fair: 12, myRating: 100 }),
  },
  {
    title: 'Album rating from a few listeners',
    render: card({ score: 70, good: 7, fair: 2, poor: 1, myRating: 60 }),
  },
  { title: 'Album without ratings', render: card() },
];
