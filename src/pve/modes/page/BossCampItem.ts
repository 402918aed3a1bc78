import { App } from "@/core/App";
import { CondHelp } from "@/core/conditions/CondHelp";
import { GEvent } from "@/core/events/GEvent";
import { IconManager } from "@/core/resources/IconManager";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { column, group, image, type PartsOf, row, skin } from "@/engine";
import type { CampTemp } from "@/pve/campaign/camps";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, colors, glassPanel, heading, highlightPlate, ONE_LINE, spacing } from "@/widgets/theme";
import { cornerMark } from "./cornerMark";

const HEAD = { width: 56, height: 56 };

const bossItemSkin = skin("BossCampItem", () => {
  const headImg = image("", HEAD);
  const contestedImg = cornerMark("boss_contested", colors.warning, { right: -8 });
  const headGroup = group(HEAD, headImg, contestedImg);
  const nameTxt = heading({ ...ONE_LINE, textAlign: "left", maxWidth: 96 });
  const stateTxt = caption({ ...ONE_LINE, textAlign: "left", maxWidth: 96 });
  const timeTxt = countdown(undefined, {
    ...ONE_LINE,
    textAlign: "left",
    maxWidth: 96,
    textColor: colors.warning,
  });
  const plate = glassPanel(
    { width: 180, padding: spacing.sm },
    row({ gap: spacing.sm }, headGroup, column({ gap: 2, flex: 1 }, nameTxt, stateTxt, timeTxt)),
  );
  return {
    root: plate,
    parts: { headGroup, headImg, contestedImg, nameTxt, stateTxt, timeTxt },
    states: { selected: [highlightPlate(plate)] },
  };
});

/** A boss in the list of its page: what keeps the player out, or when it is back. */
export class BossCampItem extends BaseItemRenderer<CampTemp, PartsOf<typeof bossItemSkin>> {
  /** What the player waits for, with one "{}" for the time left. */
  protected readonly waitKey: string = "boss_revival_in";

  constructor() {
    super(bossItemSkin);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.CAMP_INFO_UPDATE, GEvent.VIP_BOSS_INFO, GEvent.SINGLE_BOSS_UPDATE, GEvent.DEVIL_LEAVE_TIME]);
    this.parts.timeTxt.on("complete", () => this.redraw());
  }

  /** Hook: the server second until which the boss cannot be fought. */
  protected awayUntil(_camp: CampTemp): number {
    return 0;
  }

  /** Hook: the boss is still to come. */
  protected isToCome(_camp: CampTemp): boolean {
    return false;
  }

  /** Hook: the players fight over the boss. */
  protected isContested(_camp: CampTemp): boolean {
    return false;
  }

  /** Hook: a note beneath the name. By default it says what still has to be reached. */
  protected noteOf(camp: CampTemp): string {
    return CondHelp.isReachByTemp(camp) ? "" : CondHelp.getCondText(camp.con, camp.conval);
  }

  protected isReached(camp: CampTemp): boolean {
    return CondHelp.isReachByTemp(camp);
  }

  protected override dataChanged(camp: CampTemp): void {
    const { headImg, contestedImg, nameTxt, stateTxt, timeTxt } = this.parts;
    const until = this.awayUntil(camp);
    const isAway = until > App.clock.serverSecond;
    const isReached = this.isReached(camp);
    const note = this.noteOf(camp);
    headImg.source = IconManager.getBossHeadIconById(camp.icon ?? 1);
    headImg.filters = isAway || !isReached || this.isToCome(camp) ? [UIFilter.getGrayFilter()] : [];
    contestedImg.visible = this.isContested(camp);
    nameTxt.text = camp.name;
    stateTxt.set({ visible: note !== "", richText: note });
    timeTxt.textKey = this.waitKey;
    timeTxt.set({ visible: isAway && isReached, endSecond: until });
  }
}
