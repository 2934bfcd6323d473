/** Address of the world's pictures. The app replaces "s_" to request another size. */
export const PICTURES = 'https://img.orvia.example';

export const coverUrl = (albumId: string) => `${PICTURES}/cover/s_${albumId}.jpg`;
export const avatarUrl = (vid: number) => `${PICTURES}/avatar/s_${vid}.jpg`;
export const backgroundUrl = (vid: number) => `${PICTURES}/background/s_${vid}.jpg`;
export const photoUrl = (name: string) => `${PICTURES}/photo/s_${name}.jpg`;
export const iconUrl = (name: string) => `${PICTURES}/icon/s_${name}.png`;
