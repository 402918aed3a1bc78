/*
 * Builds the look of one fairy's node as a column: the portrait with its lock and dot, the name,
 * the bar and a panel of words and gifts. The parts are handed out by name, and the node's class
 * fills them.
 */
import { column, group, image, row, skin } from "@/engine";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import {
  banner,
  caption,
  cornerLock,
  glassPanel,
  hint,
  ONE_LINE,
  outlinedText,
  progressBar,
  redDot,
  textSizes,
} from "@/widgets/theme";

/**
 * The map also reads this width to place a node.
 */
export const NODE_WIDTH = 210;
const ICON = 96;
/** Widens the ring of light to the rim of the portrait. */
const RIM = { scaleX: 1.16, scaleY: 1.16 } as const;

/** One who can be visited: a portrait, a name, a word and the gifts that wait. */
export const searchFairyNodeSkin = skin("SearchFairyNode", () => {
  // A group without size at the middle of the portrait, so that its scale spreads evenly from the
  // centre and the layout ignores it.
  const effects = group({ ...RIM, x: ICON / 2, y: ICON / 2, width: 0, height: 0, includeInLayout: false });
  const iconImg = image({ width: ICON, height: ICON });
  const lockImg = cornerLock();
  const dot = redDot({ right: 0, top: 0 });
  const nameLab = outlinedText(ONE_LINE);
  // Leaves out the panel's padding of 12 on either side: 210 - 24 = 186.
  const popLab = hint({ textAlign: "center", width: NODE_WIDTH - 24 });
  const bondBar = progressBar({ width: 150, height: 18, visible: false });
  const termsLab = caption({ textAlign: "center", width: NODE_WIDTH - 24, size: textSizes.tiny });
  const rewards = rewardStrip({ size: 36 });
  const mainGroup = group({ width: ICON, height: ICON, touchThrough: false }, iconImg, effects, lockImg, dot);
  return {
    root: column(
      { width: NODE_WIDTH, gap: 4, align: "center" },
      mainGroup,
      row(banner({ height: 28, padding: [0, 24] }, nameLab)),
      bondBar,
      glassPanel({ padding: [4, 12] }, popLab, termsLab, rewards),
    ),
    parts: { effects, iconImg, lockImg, dot, nameLab, popLab, bondBar, termsLab, rewards, mainGroup },
  };
});
