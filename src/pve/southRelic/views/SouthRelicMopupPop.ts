/*
 * Offers a choice between sweeping a boss and fighting it again, and shows the player's best
 * damage as the measure. preData stores the boss before initData fills the text and binds both
 * buttons to it.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { StringUtil } from "@/core/utils/StringUtil";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, footer, primaryButton, secondaryButton } from "@/widgets/theme";
import { challengeBoss } from "../bossActions";
import type { SouthRelicBossVo } from "../protocol";
import { SouthRelicMsgProxy } from "../SouthRelicMsgProxy";

const mopupSkin = skin("SouthRelicMopupPop", () => {
  const bestTxt = bodyText({ textAlign: "center" });
  const fightBtn = secondaryButton("37");
  const sweepBtn = primaryButton("raid7");
  const frameGroup = popGroup("raid7", bestTxt, footer(fightBtn, sweepBtn));
  return { root: frameGroup, parts: { frameGroup, bestTxt, fightBtn, sweepBtn } };
});

/** The player's best fight against the same owner's bosses once more without fighting, or another try at a better one. */
export class SouthRelicMopupPop extends BasePopFrame<PartsOf<typeof mopupSkin>> {
  private boss: SouthRelicBossVo | undefined;

  constructor() {
    super("SouthRelicMopupPop", mopupSkin);
  }

  override preData(boss: SouthRelicBossVo): void {
    this.boss = boss;
  }

  protected override initData(): void {
    const { bestTxt, fightBtn, sweepBtn } = this.parts;
    const { boss } = this;
    // Without a boss the text stays empty and neither button is bound.
    if (!boss) return;
    // The best is kept per owner, so it may come from an earlier boss, while the sweep below names
    // the present one by its id.
    const best = StringUtil.formatNumber_4(App.southRelic.getMaxDmgById(boss.owner));
    bestTxt.richText = Language.getString("southrelic_sweep", best);
    // Closes the pop before the action runs, so whatever the action opens does not have to share
    // the screen with it. The handlers use the local boss and need nothing from the disposed view.
    const closeFor = (action: () => void) => () => {
      this.dispose();
      action();
    };
    this.onTap(
      fightBtn,
      closeFor(() => challengeBoss(boss)),
    );
    this.onTap(
      sweepBtn,
      closeFor(() => SouthRelicMsgProxy.southMopup(boss.id)),
    );
  }
}
