import { defineServerFeature, MINUTE } from "@sandbox/server/runtime";
import { ChatType } from "@/social/chat/ChatType";
import { smallTalkBetween } from "../social/chat/smallTalk/smallTalk";
import type { Topic } from "../social/chat/smallTalk/topics";
import { isResident } from "../social/people/people";
import { bandOf, membersOf } from "./bands";

/** What the few of a band talk about. Often only one is there, who then answers himself. */
const topics: readonly Topic[] = [
  { lines: ["神兽刚喂过，又长胖了一圈"] },
  { lines: ["接力谁打头阵？", "我先上，输了别怪我"] },
  { lines: ["远征又往前推了一层，记得领奖励"] },
  { lines: ["今晚有人去试炼吗", "叫上我，随时能走"], hours: [17, 23] },
  { lines: ["早，灵岛的日出真好看"], hours: [5, 10] },
  { lines: ["战队令攒够十枚了，手有点痒", "开了再说，大不了重新攒"] },
  { lines: ["神兽今天冲我打了个喷嚏，这算喜欢我吧"] },
  { lines: ["咱们的旗号什么时候换个新的", "等战队再升一级"] },
  { lines: ["灵炉空着呢，谁有灵犀草", "我这还有两株"] },
  { lines: ["战力{power}了，没给大伙拖后腿"] },
  { lines: ["还没睡的，陪我说说话"], hours: [0, 4] },
  { lines: ["四个人刚好一桌，缺的就是你那份茶"] },
  { lines: ["卡在第{chapter}关了，晚点再来帮忙"] },
];

/** Residents of a player's band have a word for each other now and then. */
export default defineServerFeature({
  chatter(player, after, until) {
    const band = bandOf(player);
    if (!band) return [];
    const speakers = () => membersOf(player.world, band).filter(isResident);
    const place = { channel: ChatType.CHANNEL_17, topics, slot: 10 * MINUTE, seed: band.id, speakers };
    return smallTalkBetween(player.world, place, after, until);
  },
});
