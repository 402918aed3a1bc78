/*
 * Lists the score steps of the race, with one row class for both views. A row puts its progress
 * into the title and takes its link from `App.soaring`. The daily view is the same list under
 * another id, with a heading that counts up to a limit.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { roadTo } from "@/widgets/links/roadTo";
import { colors, cssColor } from "@/widgets/theme";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import type { FunnyVo } from "../../model/FunnyVo";
import { FunnyBagItem } from "../../tiers/views/FunnyBagItem";
import { FunnyBagView } from "../../tiers/views/FunnyBagView";

const { formatNumber_4 } = StringUtil;

/** A score to reach, and the way to where the race's goods are used, or the chapter that opens it. */
class SoaringStepItem extends FunnyBagItem {
  protected override entryOf(tier: FunnyBagVo): ClaimEntry {
    const { haveFinish, totalFinish } = tier;
    const { link } = App.soaring;
    const color = cssColor(haveFinish >= totalFinish ? colors.gain : colors.warning);
    const target = formatNumber_4(totalFinish);
    // Order matters here: keys after the inherited entry replace its own. `progress` is blanked
    // since the title already holds the count, and without a link the inherited way, if there is
    // one, stays.
    return {
      ...super.entryOf(tier),
      title: Language.getString("soaring07", target, color, formatNumber_4(haveFinish), target),
      progress: undefined,
      ...(link && roadTo(link)),
      goKey: "bmskgm6",
    };
  }
}

/** The scores of the whole race. */
export class SoaringStepView extends FunnyBagView {
  constructor(id = "SoaringStepView") {
    super(id, SoaringStepItem);
  }

  protected override tiersOf({ bagList }: FunnyVo): FunnyBagVo[] {
    return bagList;
  }
}

/** Those of a single day. */
export class SoaringFeedBackView extends SoaringStepView {
  constructor() {
    super("SoaringFeedBackView");
  }

  protected override headingOf({ actData, p2 }: FunnyVo): string {
    // The count is capped at the limit: with `p2` at 3 and a counter of 5, the heading gets 3 and
    // 3.
    return Language.getString("themeweek11", Math.min(actData.p1, p2), p2);
  }
}
