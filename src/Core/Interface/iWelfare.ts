/** What is offered when the free listening time has run out. */
export enum AfterLimitWelfareSource {
  MemberCard = 1,
  FreeAlbum = 2,
  TimeExcahge = 3,
}
