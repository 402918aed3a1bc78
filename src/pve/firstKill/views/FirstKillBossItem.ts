/*
 * Draws one boss of the first-kill list: head, name, two corner marks and a red dot. The skin's
 * selected state shows the frame and turns the name gold, while dataChanged fills in the rest from
 * the camp, the map table and the records in App.kill.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { IconManager } from "@/core/resources/IconManager";
import { alter, column, group, image, type PartsOf, skin } from "@/engine";
import type { CampTemp } from "@/pve/campaign/camps";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, colors, ONE_LINE, redDot, slotHighlight, spacing } from "@/widgets/theme";
import { CONTESTED_FIELD } from "../../bossHall/protocol";
import { cornerMark } from "../../modes/page/cornerMark";
import { firstKillChecks } from "../redPoints";

const HEAD = { width: 72, height: 72 };
const SINK = { pixels: 3, ms: 100 };

const killItemSkin = skin("FirstKillBossItem", () => {
  const headImg = image("", HEAD);
  // Centred on the 72 wide head, the 82 wide frame stands out by 5 on each side.
  const frameImg = slotHighlight({ horizontalCenter: 0, verticalCenter: 0, width: 82, height: 82, visible: false });
  const state_0 = cornerMark("first_kill_mark", colors.gain, { left: -8 });
  const state_1 = cornerMark("boss_contested", colors.warning, { right: -8 });
  const dotImg = redDot();
  const nameTxt = caption({ ...ONE_LINE, maxWidth: 92 });
  const mainGroup = column(
    { width: 96, gap: spacing.xs, align: "center" },
    group(HEAD, headImg, frameImg, state_0, state_1, dotImg),
    nameTxt,
  );
  return {
    root: column(mainGroup),
    parts: { mainGroup, headImg, state_0, state_1, dotImg, nameTxt },
    states: { selected: [alter(frameImg, { visible: true }), alter(nameTxt, { textColor: colors.textGold })] },
  };
});

/** A boss with first-kill rewards; a mark says that somebody has felled it. */
export class FirstKillBossItem extends BaseItemRenderer<CampTemp, PartsOf<typeof killItemSkin>> {
  constructor() {
    super(killItemSkin);
  }

  protected override initEvent(): void {
    // The mark and the dot come from App.kill, which can change while the camp stays the same.
    this.refreshOn([GEvent.FIRST_KILL]);
  }

  protected override selectedChanged(): void {
    // The tween gets the inner group and not the root, which is the part that the list lays out.
    TweenPlugin.showChosenTween(this.parts.mainGroup, this.selected, SINK.pixels, SINK.ms);
  }

  protected override dataChanged(camp: CampTemp): void {
    const { headImg, state_0, state_1, dotImg, nameTxt } = this.parts;
    headImg.source = IconManager.getBossHeadIconById(camp.icon ?? 1);
    nameTxt.text = camp.name;
    // Hidden without a record as well as without a name in it.
    state_0.visible = Boolean(App.kill.getRewardInfo(camp.mapid)?.n_1);
    state_1.visible = TemplateManager.getRow("maptemp", camp.mapid)?.type === CONTESTED_FIELD;
    // One Claimable reward out of the three is enough for the dot.
    dotImg.visible = firstKillChecks.checkKillTopRed(camp);
  }
}
