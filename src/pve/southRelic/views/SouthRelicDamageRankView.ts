/*
 * Lists the damage ranking of one boss in a pop. preData keeps the boss that the opener passes in,
 * and initData then draws it and draws it again on each SOUTH_RELIC_INFO, so preData has to come
 * first.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { FILL, group, list, type PartsOf, scroller, skin } from "@/engine";
import { MapDamageRankItem } from "@/pve/modes/hud/damageRows";
import { popGroup } from "@/widgets/frame/PopGroup";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { spacing } from "@/widgets/theme";
import type { SouthRelicBossVo } from "../protocol";

const HEIGHT = 420;

const damageRankSkin = skin("SouthRelicDamageRankView", () => {
  const rankList = list({ renderer: MapDamageRankItem, gap: spacing.sm });
  const emptyTip = emptyListTip("southrelic_unhurt");
  const frameGroup = popGroup("southrelic47", group({ height: HEIGHT }, scroller(FILL, rankList), emptyTip));
  return { root: frameGroup, parts: { frameGroup, emptyTip, rankList } };
});

/** Who has hurt a boss most. */
export class SouthRelicDamageRankView extends BasePopFrame<PartsOf<typeof damageRankSkin>> {
  private boss: SouthRelicBossVo | undefined;

  constructor() {
    super("SouthRelicDamageRankView", damageRankSkin);
  }

  override preData(boss: SouthRelicBossVo): void {
    this.boss = boss;
  }

  protected override initData(): void {
    this.refreshOn([GEvent.SOUTH_RELIC_INFO], this.updateView);
    this.updateView();
  }

  /** Others go on fighting it meanwhile. */
  private updateView(): void {
    const { boss } = this;
    // Prefers the entry with the same id in the manager's list, since its ranking may be newer
    // than the one passed in. If that entry is gone, the boss from preData serves, and without
    // either, or without a rank, the list is empty and the tip shows.
    const { rank = [] } = App.southRelic.getAllBossData2().find(({ id }) => id === boss?.id) ?? boss ?? {};
    this.parts.emptyTip.visible = rank.length === 0;
    this.parts.rankList.items = rank;
  }
}
