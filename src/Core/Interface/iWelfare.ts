/** What a listener is offered when the free listening time is used up. */
export enum AfterLimitWelfareSource {
  MemberCard = 1,
  FreeAlbum = 2,
  TimeExcahge = 3,
}
