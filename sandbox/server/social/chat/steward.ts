import { defineServerFeature, HOUR, MINUTE, startOfDay } from "@sandbox/server/runtime";
import { UPCAP_JUMP } from "@/advance/upcap/protocol";
import { topRebirth } from "@/core/player/rebirth";
import { Sex } from "@/core/utils/StringConst";
import { DailyJump } from "@/guide/daily/protocol";
import { ChatType, SpeakerKind } from "@/social/chat/ChatType";
import type { ChatLine } from "@/social/chat/protocol";
import { momentsBetween } from "./moments";

/** The steward looks in once in each of these. */
const SLOT = 20 * MINUTE;

/** The head of the game's staff, who is no player: nobody can befriend, fight or silence her. */
const STEWARD: ChatLine = {
  op: ChatType.CHANNEL_2,
  uid: 0,
  urt: SpeakerKind.SuperGameMaster,
  name: "司命仙官",
  sex: Sex.GIRL,
  head: 1,
  hfrm: 1,
};

const link = (jump: number, words: string): string => `<a href="event:sk=${jump}"><u>${words}</u></a>`;

const ADVICE: readonly { text: string; hours?: readonly [from: number, to: number] }[] = [
  { text: `诸位道友，今日的${link(DailyJump.Tasks, "日常任务")}可都做完了？活跃宝箱莫要忘了领` },
  { text: "账号与密码切勿告知他人，仙官从不向道友索要" },
  { text: `闯关受阻不必心急，且看看${link(UPCAP_JUMP, "变强之法")}` },
  { text: "夜色已深，挂机亦有所得，诸位早些歇息", hours: [22, 24] },
  { text: `各处玩法何时开启，${link(DailyJump.Queue, "日程")}中一看便知` },
  { text: "道友之间以和为贵，若有人出言不逊，可在其头像处屏蔽" },
];

/** Advice from the staff, now and then. */
export default defineServerFeature({
  chatter: (_player, after, until) =>
    momentsBetween(after, until, SLOT).flatMap(({ rtime, slot }) => {
      const { text, hours } = ADVICE[slot % ADVICE.length] ?? {};
      const hour = (rtime - startOfDay(rtime)) / HOUR;
      return text && (!hours || (hour >= hours[0] && hour < hours[1]))
        ? [{ ...STEWARD, relife: topRebirth(), text, rtime }]
        : [];
    }),
});
