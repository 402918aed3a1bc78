/*
 * Supplies the chat of a player's guild with small talk among its residents. Each topic is a short
 * exchange, an opening line and its replies in order, and some are bound to hours of the day.
 * `smallTalkBetween` turns them into messages for the span of time asked for.
 */
import { defineServerFeature, MINUTE } from "@sandbox/server/runtime";
import { ChatType } from "@/social/chat/ChatType";
import { smallTalkBetween } from "../social/chat/smallTalk/smallTalk";
import type { Topic } from "../social/chat/smallTalk/topics";
import { isResident } from "../social/people/people";
import { guildOf, membersOf } from "./guilds";

/** What members talk about among themselves. */
const topics: readonly Topic[] = [
  { lines: ["今日捐献已交，各位别忘了", "交了交了", "马上就去"] },
  { lines: ["咱们仙盟又要升级了", "还差一点，大家加把劲"] },
  { lines: ["各位道友早", "早啊", "早，先去领福利"], hours: [6, 11] },
  { lines: ["晚上有人一起打首领吗", "算我一个", "我清完日常就来"], hours: [17, 23] },
  { lines: ["新来的道友报个到", "大家好，请多关照", "欢迎欢迎"] },
  { lines: ["求助，第{chapter}关卡了两天", "先把装备强化了再去", "我陪你看看阵容"] },
  { lines: ["终于战力{power}了", "恭喜！", "追不上了追不上了"] },
  { lines: ["盟里有没有人会炼器", "会一点，炸炉比较在行"] },
  { lines: ["谁把盟里的桃子吃光了", "不是我", "……核还在你袖子里"] },
  { lines: ["盟主今天来了吗", "闭关呢，说是闭关，其实睡觉"] },
  { lines: ["夜里值守的道友辛苦了", "不辛苦，睡不着而已"], hours: [0, 5] },
  { lines: ["咱们盟真是个好地方", "是啊，人少话多"] },
  { lines: ["御剑回盟的时候撞到了山门", "门还好吗", "……你们都不问问我"] },
  { lines: ["今天手气不错，出了件橙的", "蹭蹭喜气"] },
  { lines: ["有事先下了，各位回见", "回见", "路上小心"] },
  { lines: ["午后最宜打坐", "打着打着就睡着了"], hours: [12, 15] },
  { lines: ["仙盟排名又涨了吗", "涨了一名，也是涨"] },
];

/** Residents talk in a player's guild as they do to the world, only less. */
export default defineServerFeature({
  // Without a guild there is no talk. `speakers` is a function, so the members are looked up when
  // it is called. The guild's id as seed is the same for all its members and differs from guild to
  // guild.
  chatter(player, after, until) {
    const guild = guildOf(player);
    if (!guild) return [];
    const speakers = () => membersOf(player.world, guild).filter(isResident);
    const place = { channel: ChatType.CHANNEL_13, topics, slot: 6 * MINUTE, seed: guild.id, speakers };
    return smallTalkBetween(player.world, place, after, until);
  },
});
