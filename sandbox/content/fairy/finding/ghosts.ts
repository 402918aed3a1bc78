/*
 * Turns a list of ghosts and a list of suits into upgrade rows, token goods, events and their
 * conditions. The first loop gives each ghost a token that is the cost of its card, an event that
 * pays out this token, and a recipe for tokens left over. The second loop adds the suits, which
 * ask for a number of ghosts and not for certain ones. Both loops fill the shared book, and the
 * first also fills the event and condition lists, so they have to run before the export at the end
 * gathers the results.
 */
import { CARD_STAR_CONDITION } from "@/advance/shared/protocol";
import type { TriggerConditionTemp, TriggerEventTemp } from "@/core/config/rows";
import { getGhostCard } from "@/fairy/finding/fairyArt";
import { Fairy, FairyTrack, FIND_FAIRY_JUMP, fairyJump } from "@/fairy/finding/protocol";
import { EventType, eventPicture } from "@/pve/events/protocol";
import { basicAttrs, itemOf, RowBook } from "../../advance/shared/RowBook";
import type { Tone } from "../../art/color";
import { embroideredShoes, writingBrush, zither } from "../../art/emblems";
import type { Subject } from "../../art/icon";
import { card } from "../../art/recipes/card";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { pageScenery } from "../../art/recipes/pageScenery";
import { defineContent, rowsBy } from "../../build/defineContent";
import { upgradeId } from "../../core/upgradeTrack";
import { surplusRecipe } from "../../items/surplus";
import { powerCondition } from "../../pve/powerCondition";
import { cryingChild } from "./cryingChild";
import { twinLanterns } from "./twinLanterns";

interface Ghost {
  name: string;
  tale: string;
  /**
   * Sets the strength of the card, the quality of its token and the coins for a spare one.
   */
  quality: number;
  /**
   * Spread into goodsIcon for the token and into card for the ghost itself, so the two show the
   * same subject in the same tone.
   */
  art: [subject: Subject, tone: Tone];
}

/**
 * Sorted by rising quality, which the order of ghostItems relies on. The place in the list also
 * gives the sonType, the token, the event id and the chapter of the fight, so a new ghost in the
 * middle would shift these for the ones behind it.
 */
const GHOSTS: readonly Ghost[] = [
  { name: "提灯婆婆", tale: "她在桥头等了百年，只为替迷路的人照一程。", quality: 4, art: ["asian-lantern", "cyan"] },
  { name: "纸伞娘子", tale: "雨夜借伞的人，第二日总能在门前见到它。", quality: 4, art: ["umbrella", "pink"] },
  { name: "打更老周", tale: "三更的锣声还在响，更夫却早已不在。", quality: 4, art: ["gong", "orange"] },
  { name: "井中月影", tale: "井水映着月亮，也映着一张陌生的脸。", quality: 4, art: ["moon-well", "blue"] },
  { name: "无面书生", tale: "他丢了自己的脸，便在书里一页页地寻。", quality: 5, art: ["scroll-brush", "silver"] },
  { name: "绣鞋姑娘", tale: "那双红绣鞋，总在没人时自己走过长廊。", quality: 5, art: [embroideredShoes, "red"] },
  { name: "渡船翁", tale: "船资只收一段往事，收完便忘。", quality: 5, art: ["ferry", "jade"] },
  { name: "镜中人", tale: "你转身离开时，她还停在镜子里。", quality: 5, art: ["mirror-mirror", "violet"] },
  { name: "白骨琴师", tale: "以肋为弦，弹的却是一支摇篮曲。", quality: 6, art: [zither, "silver"] },
  { name: "夜哭郎", tale: "哄睡了他，整座村子才睡得着。", quality: 6, art: [cryingChild, "blue"] },
  { name: "引路童子", tale: "他提着两盏灯，一盏照来路，一盏照归途。", quality: 6, art: [twinLanterns, "gold"] },
  { name: "长街判官", tale: "百鬼夜行至此，皆要停下听他点名。", quality: 7, art: [writingBrush, "red"] },
];

/**
 * The last size equals the number of ghosts, 12. A suit larger than the list could not be
 * completed.
 */
const SUITS = [
  { name: "夜行初识", size: 3, atk: 400 },
  { name: "百鬼同游", size: 6, atk: 900 },
  { name: "幽途无阻", size: 9, atk: 1600 },
  { name: "万灵归卡", size: 12, atk: 2800 },
];

/**
 * Twelve ghosts take 31651 to 31662. The events of the generals start at 31670 in the same table,
 * so the list can grow by seven before the ids meet.
 */
const FIRST_EVENT = 31_651;
const FIRST_CHAPTER = 53;
/** What a token yields that comes after its ghost was caught. */
const COINS_PER_TOKEN_QUALITY = 20;
/**
 * Used for the icon of the event and again for the path of its picture; the two have to agree.
 */
const eventArt = (index: number): string => `ghost_${index + 1}`;

const book = new RowBook();
const events: TriggerEventTemp[] = [];
const conditions: Record<number, TriggerConditionTemp[]> = {};

for (const [index, { name, tale, quality, art }] of GHOSTS.entries()) {
  const id = { masType: FairyTrack.Ghosts, sonType: index + 1 };
  // The token's item id serves as the cost of the row, the id of the goods and the reward of the
  // event. The event number is likewise shared: it is the id of the event, its fincondid, the key
  // of its condition and p1 of the row.
  const [tid, event] = [itemOf(id.masType, id.sonType), FIRST_EVENT + index];
  // Grows with the square of the quality above 2: 240 for quality 4, then 540, 960 and 1500 for
  // quality 7.
  const attrid = book.addAttrs(id, [basicAttrs(60 * (quality - 2) ** 2)]);
  book.addRow({
    ...id,
    name,
    desc: tale,
    qua: quality,
    icon: id.sonType,
    maxgrade: 1,
    cost: String(tid),
    attrid,
    p1: event,
  });
  const ghost = upgradeId(id.masType, id.sonType, 1);
  // Spare tokens are worth 80 coins at quality 4 and 140 at quality 7. The condition names grade 1
  // of this very ghost, and as maxgrade is 1, the card has no further use for tokens by then.
  book.recipes.push(surplusRecipe(tid, COINS_PER_TOKEN_QUALITY * quality, [CARD_STAR_CONDITION, 1], ghost));
  book.goods.push({
    tid,
    name: `${name}的信物`,
    qua: quality,
    desc: `凭此可将「${name}」收入幽灵卡。收入之后，余下的可以分解。`,
    resolve: 1,
    jumpid: String(FIND_FAIRY_JUMP),
    fucjumpid: fairyJump(Fairy.Ghosts),
    art: goodsIcon(...art),
  });
  // Two chapters further for each ghost: the first is measured against chapter 53, the twelfth
  // against 75.
  conditions[event] = [powerCondition(FIRST_CHAPTER + 2 * index)];
  events.push({
    id: event,
    type: EventType.Condition,
    name,
    icon: eventArt(index),
    desc: `${tale}\n震慑住它，便能取得信物。`,
    fincondid: event,
    reward: `${tid},1`,
  });
}

for (const [index, { name, size, atk }] of SUITS.entries()) {
  const id = { masType: FairyTrack.GhostSuits, sonType: index + 1 };
  // Read here just for the description. The attributes of the row come from the same atk below, so
  // the text and the effect can't drift apart.
  const { hp, def } = basicAttrs(atk);
  book.addRow({
    ...id,
    name,
    maxgrade: 1,
    p6: size,
    desc: `${name}：生命+${hp}，攻击+${atk}，防御+${def}`,
    attrid: book.addAttrs(id, [basicAttrs(atk)]),
  });
}

/** The items of the cards, the rarest last. */
export const ghostItems = GHOSTS.map((_, index) => itemOf(FairyTrack.Ghosts, index + 1));

export default defineContent(book.content, {
  tables: {
    triggereventtemp: rowsBy("id", events),
    triggercondtemp: conditions,
  },
  files: {
    ...Object.fromEntries(
      GHOSTS.flatMap(({ art }, index) =>
        [getGhostCard(index + 1), eventPicture(eventArt(index))].map((path) => [path, card(...art)]),
      ),
    ),
  },
  images: pageScenery({ fairy_ghosts: ["night", 0.45, "bridge"] }),
  texts: {
    ff_tab_ghosts: "幽灵卡",
    ff_ghost_seek: "震慑",
    ff_ghost_rule: "持有信物即可激活；战力足够时，也可前去震慑幽灵取得信物",
  },
});
