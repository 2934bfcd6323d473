// Fixed comments on tracks. The end of an id is the comment's number under its track, the oldest first.

interface FixedComment {
  author: number;
  text: string;
  likes: number;
  /** Number of replies. */
  comments: number;
  /** Text of the first reply, by the album's author. */
  authorsAnswer?: string;
}

export const FIXED_COMMENTS: Record<string, FixedComment | undefined> = {
  'm1008-120': {
    author: 1058,
    text: '我就是坐十号线末班车的人。广播员那句“请带好您今天的心事”，我在站台上站着听完的。',
    likes: 326,
    comments: 2,
    authorsAnswer: '那一句录了十一遍。谢谢你听到最后，早点回家。',
  },
  'm1008-301': {
    author: 1034,
    text: '半夜一个人听到报站那段[惊讶]吓得把灯全打开了[流泪]然后又倒回去听了一遍[偷笑]',
    likes: 152,
    comments: 32,
  },
  'm1008-208': { author: 1045, text: '来这里报个到吧，你是在哪一站听到这一集的？', likes: 98, comments: 230 },
  'm1008-417': {
    author: 1039,
    text: [
      '我在地铁干了三十一年，最后八年就在广播室。',
      '那时候没有录音，每一站都是人念的。',
      '末班车最难念，车上没几个人，可你知道每个人都很累。',
      '师傅教我，末班的声音要比白天低半个调，慢半拍。',
      '不能把睡着的人吓醒，又不能让他坐过站。',
      '有个姑娘连着三年坐末班，总在倒数第二站下。',
      '有一天她没下，我就把站名多念了一遍。',
      '她跳起来跑出去，在站台上朝车头鞠了个躬。',
      '其实我不在车头，我在三公里外的地下室里。',
      '退休那天我念完终点站，多说了一句晚安，被扣了五十块钱。',
      '今天听到这一集，觉得那五十块花得值。',
    ].join('\n'),
    likes: 27,
    comments: 0,
  },
  'm58026-2': {
    author: 1065,
    text: '讲到一半就睡着了，补几张昨晚的月亮。',
    likes: 12,
    comments: 4,
    authorsAnswer: '睡着就对了，后半集留着明晚再听。',
  },
  'm207014-7': {
    author: 1060,
    text: '听完给家里打了个电话，我妈说那家供销社她也去过。',
    likes: 18,
    comments: 4,
    authorsAnswer: '替我问阿姨好，下次请她来讲一集。',
  },
};

/** The pinned comment of each track at the start. */
export const FIRST_PINS: Record<string, string> = { t1008: 'm1008-120' };
