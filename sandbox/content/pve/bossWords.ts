import { type BossTemp, bossNodeId } from "@/battle/room/rules";
import { BOSS_FACES } from "../world/chat";
import { BOSSES as B } from "../world/creatures/roster";

/** What they say to whoever stands before them, wherever that is. The others only pull faces. */
const WORDS: Readonly<Record<string, readonly string[]>> = {
  [B.panda.model]: ["谁动了俺的竹笋？", "打累了？坐下一起吃！"],
  [B.spider.model]: ["又有小虫撞上网来了。", "别挣扎，越挣越紧哦。"],
  [B.bull.model]: ["人多又如何？一起上！", "俺这一斧，可不长眼！"],
  [B.crane.model]: ["莫踩我的梅枝！", "舞姿可美？代价可不小。"],
  [B.turtle.model]: ["慢一些……再慢一些……", "老夫睡了三百年，又被吵醒。"],
  [B.floodDragon.model]: ["待我化龙，先淹了你的洞府！", "水面之下，才是我的地盘。"],
  [B.roc.model]: ["一翅九万里，你追得上么？", "抬头，看清楚我的影子！"],
  [B.scorpion.model]: ["沙子底下，埋的都是勇士。", "小心脚后跟！"],
  [B.general.model]: ["城已不在，军令犹在！", "末将……在等谁来着？"],
  [B.fireOx.model]: ["离远些，烧着眉毛不赔！", "这洞里，俺说了算！"],
  [B.blade.model]: ["拔剑。", "你的剑，在发抖。"],
  [B.tiger.model]: ["山是我的，路也是我的！", "吼——可算来了个经打的！"],
  [B.fox.model]: ["公子可要数数，我有几条尾巴？", "哎呀，你真舍得下手。"],
  [B.hare.model]: ["嘘，月亮听得见。", "捣碎你，正好入药！"],
  [B.goldenGuard.model]: ["天门重地，闲人退避！", "打赢我，便算你有仙缘。"],
  [B.starFox.model]: ["流星借你许个愿：快逃。", "一转眼，我又在你身后了。"],
  [B.whiteDragon.model]: ["瑶池的水，好喝么？", "难得下凡，可别让我扫兴。"],
};

/** The bubbles of these bosses on their maps: their words, and one of the bosses' faces. */
export function bossWords(bosses: readonly BossTemp[]) {
  const lines = bosses.map(({ id, model }) => {
    const face = `icon,${1 + (id % BOSS_FACES.length)}`;
    return [bossNodeId(id), [...(WORDS[model] ?? []), face]] as const;
  });
  return { MAP_CHAT_POP: Object.fromEntries(lines) };
}
