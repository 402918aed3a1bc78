/*
 * Fills one announcement page for either of two guild modes that are still closed. The base view
 * takes a flag, which picks the switch and the opening time, and an art record, which picks the
 * picture and the text. The tower's view differs in these two arguments alone, so layout, reward
 * goods and view name are common to both.
 */
import { App } from "@/core/App";
import { previewGoods } from "@/core/goods/goodsList";
import { checkIsOpenByType } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, group, image, type PartsOf, skin } from "@/engine";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bodyText, glassPanel, heading, hint, page, panel, sectionHeading, spacing } from "@/widgets/theme";

/** The goods that a mode is announced with. */
const ANNOUNCED = "430_5";

const preSkin = skin("FamilyBossPreView", () => {
  const picture = image("", { alignSelf: "center" });
  const descTxt = bodyText({ textAlign: "center" });
  const rewards = rewardStrip({ size: 72 });
  const timeTxt = countdown(undefined, { textAlign: "center" });
  const noteTxt = hint("lx35", { textAlign: "center" });
  return {
    root: page(
      { gap: spacing.lg, justify: "center" },
      heading("lx32", { textAlign: "center" }),
      group({ alignSelf: "center" }, picture),
      glassPanel(descTxt),
      panel(sectionHeading("public107"), rewards),
      column({ gap: spacing.xs }, noteTxt, timeTxt),
    ),
    parts: { picture, descTxt, rewards, timeTxt, noteTxt },
  };
});

/** Announces a mode of the guild that opens on a later day of the server. */
export class FamilyBossPreView extends BaseUI<PartsOf<typeof preSkin>> {
  /**
   * Both parameters become fields after `super` has returned. `initData` reads them, so it has to
   * run later than the base constructor.
   */
  constructor(
    private readonly isTower = false,
    private readonly art = { picture: "familyboss_json.fb_boss_pre_png", descKey: "guild_boss_pre" },
  ) {
    super("FamilyBossPreView", preSkin);
  }

  protected override initData(): void {
    const { picture, descTxt, rewards, timeTxt, noteTxt } = this.parts;
    picture.source = this.art.picture;
    descTxt.text = Language.getString(this.art.descKey);
    rewards.goods = previewGoods(ANNOUNCED);
    // If the switch check passes, the hint from the skin stays and the countdown runs to the
    // opening. Otherwise there is no time to count to: the hint's text is replaced, and the
    // countdown, which has been given no end, is hidden.
    if (checkIsOpenByType(App.familyboss.getSwitchType(this.isTower))) {
      timeTxt.endSecond = App.familyboss.familyBossOpenTime(this.isTower);
    } else {
      noteTxt.text = Language.getString("public027");
      timeTxt.visible = false;
    }
  }
}

export class TrialTowerPreView extends FamilyBossPreView {
  constructor() {
    super(true, { picture: "familyboss_json.fb_trial_pre_png", descKey: "trial_tower_pre" });
  }
}
