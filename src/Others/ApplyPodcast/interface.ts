import type { Id } from 'src/Common/hostRecords';

export enum IApplyPodcastStatus {
  /** Cannot apply in the app. */
  NoPromission = 0,
  FillUpProfile = 1,
  PhoneValidate = 2,
  Reviewing = 3,
  Succeed = 4,
}

/** Pictures are local paths until they are uploaded. Further fields of the server's stay in the record. */
export interface IApplyPodcastData {
  title: string;
  cover: string;
  intro: string;
  /** What the applicant says about themself. */
  certifications: { text: string; images: string[] };
}

/** What every page of the application gets from the screen. */
export interface PageProps {
  rnAppId: Id;
  insetTop: number;
  insetBottom: number;
  onChangeStatus(status: IApplyPodcastStatus): void;
}
