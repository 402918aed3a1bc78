import { type DisplayObject, row } from "@/engine";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { recommendCapView } from "@/widgets/numbers/RecommendCapView";
import { hint, linkButton, ONE_LINE, panel, primaryButton, sectionHeading, spacing, stamp } from "@/widgets/theme";

/** What a camp's floor gives and asks for, and the way in; for the foot of the camp's column. */
export function campFoot(headingKey: string, ...notes: readonly DisplayObject[]) {
  const goodsList = rewardStrip({ size: 66 });
  const capView = recommendCapView();
  const capGroup = row({ justify: "center", gap: spacing.sm }, capView);
  const goBtn = primaryButton("37");
  const doneImg = stamp("world_finished");
  return {
    prize: panel(sectionHeading(headingKey), goodsList, capGroup, ...notes),
    entry: row({ justify: "center", height: 64 }, goBtn, doneImg),
    parts: { goodsList, capView, capGroup, goBtn, doneImg },
  };
}

/** Tells from which grade on a player may sweep, and how to reach it. */
export function vipNote() {
  const vipTxt = hint(ONE_LINE);
  const vipBtn = linkButton("430");
  return { vipTxt, vipBtn, vipGroup: row({ justify: "center", gap: spacing.sm }, vipTxt, vipBtn) };
}
