import { card } from "@sandbox/content/art/recipes/card";
import { goodsIcon } from "@sandbox/content/art/recipes/goodsIcon";
import { defineContent, rowsBy } from "@sandbox/content/build/defineContent";
import { COINS_PER_QUALITY, surplusRecipe } from "@sandbox/content/items/surplus";
import { pieceCondition } from "@/advance/sets/pieceCondition";
import type { SetSystem } from "@/advance/sets/SetSystem";
import { SourceJump } from "@/items/tips/protocol";
import { LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import type { Named } from "./CardSystemRecipe";
import { basicAttrs, itemOf, RowBook } from "./RowBook";

const FIRST_QUALITY = 5;
/** Of each kill, in per mille. */
const DROP_CHANCE = 6;

interface SetRecipe extends Named {
  /** By default each set is rarer than the last. */
  quality?: number;
  pieces: readonly Named[];
}

export interface SetSystemRecipe {
  /** What the pieces are for, as their tips tell. */
  use: string;
  /** The road leaves its pieces from there on. */
  fromChapter: number;
  topStar: number;
  /** The grades that the sets rise to, where they skip some. */
  thresholds?: readonly number[];
  /** The number of the first set, where pieces and sets must not share one. */
  firstSet?: number;
  /** The number of the first set's picture. */
  firstIcon?: number;
  /** The attack of the first set at its first grade. */
  strength: number;
  /** The go-to link of a piece's item. */
  jump?: number;
  sets: readonly SetRecipe[];
}

/** All that a system of sets needs of the content. */
export function setContent(system: SetSystem, recipe: SetSystemRecipe) {
  const { types, art } = system;
  const { use, fromChapter, topStar, thresholds, firstIcon = 1, firstSet = 1, strength, jump, sets } = recipe;
  const book = new RowBook();
  let pieces = 0;
  for (const [index, set] of sets.entries()) {
    const id = { masType: types.set, sonType: firstSet + index };
    const common = { maxgrade: topStar, qua: set.quality ?? FIRST_QUALITY + index };
    const attack = strength * (index + 1);
    const members = set.pieces.map((piece) => {
      const member = { masType: types.piece, sonType: ++pieces };
      const tid = itemOf(member.masType, member.sonType);
      const attrid = book.addAttrs(member, [basicAttrs(Math.round(attack / 4))]);
      book.addRow({ ...member, ...common, name: piece.name, cost: `${tid},1`, p2: id.sonType, attrid });
      const whenFull = [pieceCondition(system), topStar] as const;
      book.recipes.push(surplusRecipe(tid, COINS_PER_QUALITY * common.qua, whenFull, member.sonType));
      book.goods.push({
        tid,
        name: piece.name,
        qua: common.qua,
        desc: `${use}满星之后，余下的可以分解。`,
        resolve: 1,
        masttype: member.masType,
        sontype: member.sonType,
        jumpid: String(SourceJump.Road),
        fucjumpid: jump,
        outsrc: "关卡掉落",
        art: goodsIcon(...piece.art),
      });
      return member.sonType;
    });
    book.addRow({
      ...id,
      ...common,
      name: set.name,
      icon: firstIcon + index,
      p5: members.join(),
      p6: thresholds?.join(),
      attrid: book.addAttrs(id, [basicAttrs(attack)]),
      attrid2: book.addAttrs(id, [{ ...basicAttrs(2 * attack), crit: attack }], 1),
    });
    book.files[art.set(firstIcon + index)] = card(...set.art);
  }

  const drop = {
    id: types.piece,
    chance: DROP_CHANCE,
    goods: book.goods.map(({ tid }) => tid),
    fromLevel: fromChapter * LEVELS_PER_CHAPTER,
  };
  return defineContent(book.content, { tables: { droptemp: rowsBy("id", [drop]) } });
}
