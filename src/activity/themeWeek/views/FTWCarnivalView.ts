/*
 * Lists the goals of a theme week, in the order of `bagList`. Each row takes its wording from the
 * week number in `p1` and its link from the matching theme.
 */
import { Language } from "@/core/text/Language";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { roadTo } from "@/widgets/links/roadTo";
import { colors, cssColor } from "@/widgets/theme";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import type { FunnyVo } from "../../model/FunnyVo";
import { FunnyBagItem } from "../../tiers/views/FunnyBagItem";
import { FunnyBagView } from "../../tiers/views/FunnyBagView";
import { themeOf } from "../themes";

/** A goal of the theme week, and the way to what counts. */
class FTWCarnivalItem extends FunnyBagItem {
  protected override entryOf(tier: FunnyBagVo): ClaimEntry {
    const { haveFinish, totalFinish, activity } = tier;
    const theme = themeOf(activity);
    const goal = Language.getString(`themeweek13_${activity.p1}`, totalFinish);
    const color = cssColor(haveFinish >= totalFinish ? colors.gain : colors.warning);
    // The later keys replace inherited ones: the count moves into the title, so `progress` is
    // blanked. If `p1` matches no theme, no new link is added.
    return {
      ...super.entryOf(tier),
      title: Language.getString("themeweek12", goal, color, haveFinish, totalFinish),
      progress: undefined,
      ...(theme && roadTo(theme.goTo)),
      goKey: `themeweek27_${activity.p1}`,
    };
  }
}

/** The goals of a theme week. */
export class FTWCarnivalView extends FunnyBagView {
  constructor() {
    super("FTWCarnivalView", FTWCarnivalItem);
  }

  protected override headingOf({ actData, p3 }: FunnyVo): string {
    // Progress beyond the limit is not shown: a counter of 12 with `p3` at 10 gives 10 and 10.
    return Language.getString("themeweek11", Math.min(actData.p1, p3), p3);
  }

  protected override tiersOf({ bagList }: FunnyVo): FunnyBagVo[] {
    return bagList;
  }
}
