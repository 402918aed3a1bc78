import { App } from "@/core/App";
import { CondHelp } from "@/core/conditions/CondHelp";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { IconManager } from "@/core/resources/IconManager";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { alter, column, group, image, type PartsOf, row, skin } from "@/engine";
import type { CampTemp } from "@/pve/campaign/camps";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, colors, glassPanel, heading, ONE_LINE, spacing, stamp } from "@/widgets/theme";
import { CONTESTED_FIELD } from "../protocol";
import { isStanding } from "../redPoints";
import { standsFrom } from "../rules";

const HEAD = { width: 56, height: 56 };

const bossItemSkin = skin("ManyBossItem", () => {
  const headImg = image("", HEAD);
  const contestedImg = stamp("boss_contested", "red", { right: -8, bottom: -4, scaleX: 0.6, scaleY: 0.6 });
  const nameTxt = heading({ ...ONE_LINE, textAlign: "left", maxWidth: 96 });
  const stateTxt = caption({ ...ONE_LINE, textAlign: "left", maxWidth: 96 });
  const timeTxt = countdown("boss_revival_in", { wordWrap: false, textColor: colors.warning });
  const plate = glassPanel(
    { width: 180, padding: spacing.sm },
    row(
      { gap: spacing.sm },
      group(HEAD, headImg, contestedImg),
      column({ gap: 2, flex: 1 }, nameTxt, stateTxt, timeTxt),
    ),
  );
  return {
    root: plate,
    parts: { headImg, contestedImg, nameTxt, stateTxt, timeTxt },
    states: { selected: [alter(nameTxt, { textColor: colors.textGold })] },
  };
});

/** A field boss in its turn's list: what keeps the player out, or when it revives. */
export class ManyBossItem extends BaseItemRenderer<CampTemp, PartsOf<typeof bossItemSkin>> {
  constructor() {
    super(bossItemSkin);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.CAMP_INFO_UPDATE]);
    this.addGevent(QVEvent.HEARTBEAT, () => {
      if (this.parts.timeTxt.visible && this.data && isStanding(this.data)) this.redraw();
    });
  }

  protected override dataChanged(camp: CampTemp): void {
    const { headImg, contestedImg, nameTxt, stateTxt, timeTxt } = this.parts;
    const until = standsFrom(App.campaign.getCampVoById(camp.tid));
    const isDead = until > App.clock.serverSecond;
    const isReached = CondHelp.isReachByTemp(camp);
    headImg.source = IconManager.getBossHeadIconById(camp.icon ?? 1);
    headImg.filters = isDead || !isReached ? [UIFilter.getGrayFilter()] : [];
    contestedImg.visible = TemplateManager.getRow("maptemp", camp.mapid)?.type === CONTESTED_FIELD;
    nameTxt.text = camp.name;
    stateTxt.set({ visible: !isReached, richText: CondHelp.getCondText(camp.con, camp.conval) });
    timeTxt.set({ visible: isDead && isReached, endSecond: until });
  }
}
