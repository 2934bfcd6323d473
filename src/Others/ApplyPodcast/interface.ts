import type { Id } from 'src/Common/hostRecords';

export enum IApplyPodcastStatus {
  /** The viewer cannot apply in the app. */
  NoPromission = 0,
  FillUpProfile = 1,
  PhoneValidate = 2,
  Reviewing = 3,
  Succeed = 4,
}

/** Pictures are local paths until they have been uploaded. Unknown fields from the server are kept. */
export interface IApplyPodcastData {
  title: string;
  cover: string;
  intro: string;
  /** The applicant's description of themselves. */
  certifications: { text: string; images: string[] };
}

/** The props that all pages of the application have. */
export interface PageProps {
  rnAppId: Id;
  insetTop: number;
  insetBottom: number;
  onChangeStatus(status: IApplyPodcastStatus): void;
}
