import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { IApplyPodcastData } from './interface';

export type LooseApplyData = Partial<Omit<IApplyPodcastData, 'certifications'>> & {
  certifications?: Partial<IApplyPodcastData['certifications']> | null;
};

/** Adds missing fields to a form from the server or the storage. Without `data`, returns an empty form. */
export function completeApplyData(data: LooseApplyData = {}): IApplyPodcastData {
  const { title, cover, intro, certifications } = data;
  return {
    ...data,
    title: title ?? '',
    cover: cover ?? '',
    intro: intro ?? '',
    certifications: {
      ...certifications,
      text: certifications?.text ?? '',
      images: withoutNulls(certifications?.images),
    },
  };
}
