/*
 * Lays out the finals page: group tabs, a tree of seven slots with its buttons, and the status
 * texts with the enter button below. PLACES steers the tree, for both the slots and the lines
 * between them are computed from it. Its order is that of a binary tree, so the two below index n
 * are 2n + 1 and 2n + 2.
 */
import { group, image, type PartsOf, row, skin, spacer } from "@/engine";
import { effectButton } from "@/widgets/buttons/SimpleEffectBtn";
import { bodyText, helpButton, hint, page, smallButton, spacing, subTabButton } from "@/widgets/theme";
import { CrossArenaFinalsItem } from "./CrossArenaFinalsItem";

const WIDTH = 508;
/**
 * Has to equal the width in CrossArenaFinalsItem, or the slots sit off their middles.
 */
const SLOT_WIDTH = 118;
/** The middle of each slot, and its top; the champion's stands highest. */
const PLACES = [
  [254, 96],
  [125, 256],
  [383, 256],
  [60, 416],
  [189, 416],
  [318, 416],
  [447, 416],
] as const;

/** The lines from each slot to the two below it. */
const branches = () =>
  [0, 1, 2].map((slot) => {
    const [x, y] = PLACES[slot] ?? [0, 0];
    const [left = 0] = PLACES[2 * slot + 1] ?? [];
    // For the top slot, x is 254 and left 125, so the image is 258 wide. It begins at 96 + 128 =
    // 224, under the slot, and its height of 32 ends at 256, where the next row starts.
    return image("cross_arena_json.cross_branch_png", { x: left, y: y + 128, width: 2 * (x - left), height: 32 });
  });

export const crossFinalsSkin = skin("CrossArenaFinalsView", () => {
  const tabs = [1, 2, 3, 4].map((tab) => subTabButton(`crossarena97_${tab}`));
  const appellImg = image("", { horizontalCenter: 0, top: 4 });
  // Numbered from 1, as positionAt in the rules expects.
  const slots = PLACES.map(([x, y], index) => new CrossArenaFinalsItem(index + 1).set({ x: x - SLOT_WIDTH / 2, y }));
  const rewardBtn = smallButton("rank_enter", { right: 0, top: 8 });
  const recordBtn = smallButton("crossarena15", { right: 0, top: 58 });
  const helpBtn = helpButton({ left: 0, top: 8 });
  const supportTxt = hint("cross_tap_support", { textAlign: "center" });
  const timeTxt = bodyText({ wordWrap: false });
  const countTxt = bodyText({ wordWrap: false });
  const enterBtn = effectButton("crossarena16");
  return {
    root: page(
      { gap: spacing.sm },
      row({ gap: spacing.xs, justify: "center" }, ...tabs),
      group(
        { width: WIDTH, height: 556, alignSelf: "center" },
        ...branches(),
        appellImg,
        ...slots,
        rewardBtn,
        recordBtn,
        helpBtn,
      ),
      supportTxt,
      row({ gap: spacing.lg, justify: "center" }, countTxt, timeTxt),
      row(spacer(), enterBtn, spacer()),
    ),
    parts: { tabs, appellImg, slots, rewardBtn, recordBtn, helpBtn, supportTxt, timeTxt, countTxt, enterBtn },
  };
});

export type CrossFinalsParts = PartsOf<typeof crossFinalsSkin>;
