/*
 * Turns a list of drawn pieces into the full content of one gear system: cards, drops, animations
 * and the name of its tab. The same drawing is used twice, placed one way for the card's picture
 * and another way for the sheet a child wears. A piece's index ties its parts together, as it
 * gives the sort, the item number and the model name.
 */
import type { CardSystem } from "@/advance/shared/CardSystem";
import { SourceJump } from "@/items/tips/protocol";
import type { PartKey } from "@/world/avatar/AvatarConsts";
import { LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { type Showpiece, stillOf } from "../advance/looks/showpiece";
import type { CardRecipe, Named } from "../advance/shared/CardSystemRecipe";
import { substituteOf } from "../advance/shared/cardRows";
import { cardSystemContent } from "../advance/shared/cardSystemContent";
import { itemOf } from "../advance/shared/RowBook";
import type { Tone } from "../art/color";
import { type Content, rowsBy } from "../build/defineContent";
import { atChapter } from "../core/privilegeRows";
import { creatureScreenSheet } from "../world/creatures/recipes";
import { joinSheets } from "../world/figureSheets";
import { at, type Placement } from "../world/inking";
import { CHILD_HEIGHT } from "./looks/childDoll";
import { CHILD_CHAPTER } from "./supplies";

/** Of each kill, in per mille. */
const DROP_CHANCE = 4;

export interface GearPiece {
  name: string;
  quality: number;
  tone: Tone;
  draw: Showpiece;
  special: CardRecipe["special"];
}

interface GearRecipe extends Named {
  part: PartKey;
  /** The go-to link to their tab. */
  jump: number;
  /**
   * Order matters: moving a piece changes its item number and its model name.
   */
  pieces: readonly GearPiece[];
  /** Where a child has them on, from its feet, and how they fill a picture. */
  worn: Placement;
  pictured: Placement;
}

/**
 * Waits for the phase before it draws, so a placed piece still moves and can stand wherever a
 * Showpiece is expected.
 */
const placed =
  (draw: Showpiece, place: Placement): Showpiece =>
  (phase) =>
    at(place, draw(phase));

/**
 * Callers that add sheets of their own for a piece must take the name from here, with the same
 * index, to reach the same model.
 */
export const gearModel = (system: CardSystem, index: number): string => `${system.name}${index + 1}`;

/** All that the children's weapons or wings need. A piece has a sheet that moves with the child who has it on. */
export function gearContent(system: CardSystem, recipe: GearRecipe) {
  // What is left in named is the name and the art, which go to the card system as they are.
  const { part, jump, pieces, worn, pictured, ...named } = recipe;
  const content = cardSystemContent(system, {
    ...named,
    opens: atChapter(CHILD_CHAPTER),
    foundAt: String(SourceJump.Road),
    cardsLink: jump,
    cards: pieces.map(({ draw, tone, ...piece }, index) => ({
      ...piece,
      art: [stillOf(placed(draw, pictured)), tone],
      model: gearModel(system, index),
      source: "关卡掉落",
      row: { sort: index },
    })),
  });
  // Item numbers start at 1, so four pieces give items 1 to 4, followed by the system's
  // substitute.
  const goods = [...pieces.map((_, index) => itemOf(system.types.card, index + 1)), substituteOf(system)];
  const fromLevel = CHILD_CHAPTER * LEVELS_PER_CHAPTER;
  const sheetOf = ({ draw }: GearPiece, index: number) => {
    // Poses as a creature as tall as a child, so the gear is laid out on the same measure as the
    // doll that wears it. It has no head, so face and brow are zero.
    const drawn = { height: CHILD_HEIGHT, face: [0, 0], brow: [0, 0] } as const;
    const moving = { ...drawn, draw: ({ phase }: { phase: number }) => placed(draw, worn)(phase) };
    return creatureScreenSheet(gearModel(system, index), moving, 1, part);
  };
  // The card system's own tables are spread again, since a bare tables object would replace them
  // and leave only the drops.
  return {
    ...content,
    tables: {
      ...content.tables,
      droptemp: rowsBy("id", [{ id: system.types.card, chance: DROP_CHANCE, goods, fromLevel }]),
    },
    animations: joinSheets(...pieces.map(sheetOf)),
    json: { output: { [jump]: named.name } },
  } satisfies Content;
}
