/*
 * Sets up the story of the spirit who guards the red threads: her dialogue, two boss stages, their
 * rewards and her portrait. Both stages come from one list, which then yields the camp rows and
 * the maps, so numbers and names agree between them. The rewards and the table of maps per story
 * stage refer back to the same numbers.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import { IconManager } from "@/core/resources/IconManager";
import { Sex } from "@/core/utils/StringConst";
import { BeautyType } from "@/couple/beauties/protocol";
import { COUPLE_COIN } from "@/couple/model/rules";
import type { CoupleLine } from "@/couple/npc/coupleStory";
import { NPC_CAMP, NpcStage } from "@/couple/npc/protocol";
import { BETROTHAL_TOKEN } from "@/couple/wall/rules";
import { type StoryNode, StoryNodeType } from "@/guide/story/StoryNode";
import type { CampTemp } from "@/pve/campaign/camps";
import { itemOf } from "../advance/shared/RowBook";
import { luckyKnot } from "../art/emblems";
import { defineContent, rowsBy } from "../build/defineContent";
import { gold, points, prize } from "../guide/daily/prizes";
import { narrate } from "../guide/story/script";
import { barButtons } from "../mainui/barButtons";
import { powerOfChapter } from "../pve/floorPowers";
import { dollPortrait } from "../world/doll/pictures";
import { arena } from "../world/maps/arenas";
import { mapContent } from "../world/maps/mapContent";
import { ArenaMap } from "../world/maps/mapIds";
import { SPIRIT } from "./beauties/looks";
import { COUPLE_CHAPTER } from "./chapters";

/**
 * Base for both the stage ids and the map ids: the first stage gets 31401 and the second 31402.
 */
const FIRST_MAP = 31_401;
/**
 * Equal to FIRST_MAP but independent of it: this one picks the head icon, and the portrait in the
 * export is stored under the path made from it.
 */
const HEAD = 31_401;
const SPEAKER = { name: "阿绫", sex: Sex.GIRL, headIcon: HEAD } as const;

/**
 * Lines of the spirit carry her name and head and face one way.
 */
const says = (text: string): CoupleLine => ({ ...SPEAKER, text, direction: 1 });
/**
 * The player's replies carry neither name nor head, and have the opposite direction and a colour
 * of their own.
 */
const answers = (text: string): CoupleLine => ({ text, direction: -1, color: "0x24507a" });
const talk = (...coupleLines: CoupleLine[]): StoryNode => ({ type: StoryNodeType.Couple, coupleLines });

const story: StoryNode[] = [
  narrate("腕上忽然一紧", "一缕红绳，不知系向何方"),
  talk(says("呀，你看得见它？"), answers("这红绳……是你的？"), says("我叫阿绫，替月老守着天下姻缘。")),
  {
    ...talk(says("有妖物偷走了姻缘簿，没有它，谁都牵不上线。"), says("愿意陪我走一趟吗？")),
    effName: "cp_knot",
    effpart: "s",
  },
];

/** The spirit herself stays with whoever has freed her threads. */
const FIRST_BEAUTY = { tid: itemOf(BeautyType.Beauty), count: 1 };
/**
 * Used for the second stage both as npcp3 and as the power needed to enter, so the two stay equal.
 */
const needed = powerOfChapter(COUPLE_CHAPTER + 2);
/**
 * Position in the list decides the ids and the reward key, so a stage put in front would renumber
 * the others. The first opens by chapter, the second by power.
 */
const stages: CampTemp[] = [
  {
    name: "姻缘簿",
    npcp3: powerOfChapter(COUPLE_CHAPTER - 3),
    sp4: 11,
    con: ConditionType.Chapter,
    conval: COUPLE_CHAPTER,
  },
  { name: "断情崖", npcp3: needed, sp4: 16, con: ConditionType.Power, conval: needed },
].map((stage, index) => ({
  ...stage,
  tid: FIRST_MAP + index,
  mapid: FIRST_MAP + index,
  type: NPC_CAMP,
  pre: `cp_npc_${index + 1}`,
}));
const maps = mapContent(...stages.map(({ mapid, type, name }) => arena(mapid, type, name, ArenaMap.Boss)));
const button = barButtons("left", { cp_npc: { art: [luckyKnot, "红绳", "red"], index: 40 } });

/**
 * Meeting and Tasks share the first map, and only Beauties uses the second. The keys in
 * previewtemp must equal the pre values of the stages, cp_npc_1 and cp_npc_2; the second gives the
 * first beauty card.
 */
export default defineContent(maps, button, {
  staticData: {
    CP_NPC_MAPS: { [NpcStage.Meeting]: FIRST_MAP, [NpcStage.Tasks]: FIRST_MAP, [NpcStage.Beauties]: FIRST_MAP + 1 },
  },
  tables: {
    camptemp: rowsBy("tid", stages),
    previewtemp: {
      cp_npc_1: prize({ tid: BETROTHAL_TOKEN, count: 1 }, { tid: COUPLE_COIN, count: 50 }, gold(20_000)),
      cp_npc_2: prize(FIRST_BEAUTY, { tid: BETROTHAL_TOKEN, count: 1 }, { tid: COUPLE_COIN, count: 200 }, points(100)),
    },
  },
  json: { story_data: { cpnpc: story } },
  files: { [IconManager.getgameIcon(SPEAKER.sex, SPEAKER.headIcon)]: dollPortrait(SPEAKER.sex, SPIRIT.outfit) },
  texts: {
    cp_spirit: "阿绫",
    cp151: "断情崖上还锁着几缕姻缘，我一个人解不开……你能来帮我吗？",
    cp152: "前往相助",
    cp153: "需要战力 {}<br/>当前战力 <font color={}>{}</font>/{}",
  },
});
