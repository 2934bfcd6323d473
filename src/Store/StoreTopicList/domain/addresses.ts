// The topic's pages on the web site. The topic id comes from a link, so it must be encoded in every query.

import { type ShareData, ShareOtherType } from 'src/Core/Components/SharePanel/share';
import settings from 'src/settings';
import type { TopicInfo } from './records';

export const quizAddress = (topicId: string, darkMode: boolean): string =>
  `${settings.site}/quiz-game/index?topicId=${encodeURIComponent(topicId)}&darkMode=${darkMode}`;

export function shareDataOf(
  { topicId, description, icon, ...topic }: TopicInfo,
  firstCover?: string,
): ShareData {
  const title = topic.title ?? '';
  return {
    title: `我在听#${title}，邀请你一起来听`,
    abstract: description || '很喜欢这个主题，分享给你一起听。',
    webpageUrl: `${settings.site}/topic-share/index?topicId=${encodeURIComponent(topicId ?? '')}`,
    thumbUrl: icon || firstCover || '',
    shareOtherType: ShareOtherType.Text_Plain,
    weiboTitle: `很喜欢#Orvia#的「${title}」主题，来@${settings.microBlogAccount} 探索更多有趣主题，每天免费收听90 分钟`,
  };
}
