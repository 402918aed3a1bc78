import type { Resident } from "../people/Resident";

/** What a resident says when the player's line is about something; the first kind that fits is taken. */
const KINDS: readonly { about: RegExp; answers: readonly [string, ...string[]] }[] = [
  {
    about: /你好|您好|在吗|在不在|哈喽|嗨|早|hello|hi/i,
    answers: ["在的，道友有何事？", "道友好呀", "刚上线，正清日常呢", "在在在，怎么啦？"],
  },
  { about: /谢|多谢|感谢/, answers: ["客气啦", "不用谢，互相帮衬嘛", "小事一桩"] },
  { about: /礼物|花|送/, answers: ["收到啦，真好看", "哎呀，破费了", "改天我也给你备一份"] },
  {
    about: /战力|多少|几关|等级|第几/,
    answers: ["我才第{chapter}关，慢慢来", "现在{level}级了，你呢？", "刚过第{chapter}关，首领打得手酸"],
  },
  {
    about: /怎么|如何|为什么|攻略|求助|帮/,
    answers: ["先把装备强化上去，管用", "多翻翻图鉴，属性都在里头", "我也是摸索着来的"],
  },
  { about: /一起|组队|带带|带我/, answers: ["好啊，晚些时候喊我", "等我清完日常就来", "行，说定了"] },
  { about: /拜拜|再见|下了|晚安|88/, answers: ["回头见", "去吧，早点歇息", "明天再聊"] },
  { about: /[?？]|吗/, answers: ["这个嘛，我也说不准", "应该是吧", "容我想想"] },
];

const SMALL_TALK = [
  "哈哈，有道理",
  "好的好的",
  "我刚抽到一张好卡，开心",
  "今天挂机收益不错",
  "等下还要去打首领",
  "道友最近进步好快",
] as const;

/** The resident's answer, which stays the same however often it is asked for within one moment. */
export function answerTo(text: string, resident: Resident): string {
  const answers = KINDS.find(({ about }) => about.test(text))?.answers ?? SMALL_TALK;
  const { chapter, level } = resident.progress;
  const answer = resident.chance(`words ${resident.world.now}`).pick(answers);
  return answer.replace("{chapter}", String(chapter)).replace("{level}", String(level));
}
