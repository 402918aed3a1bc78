/*
 * Offers four ways out after a lost fight in the mine, each leading to another feature of the
 * game. Every button goes through `leaveFor`, so this pop-up is disposed of before the chosen
 * screen opens. The battle kept in `App.mine` is reset on teardown, apart from the choice of
 * button.
 */
import { App } from "@/core/App";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, secondaryButton, spacing } from "@/widgets/theme";

const failSkin = skin("MineFailPop", () => {
  const themeBtn = secondaryButton("mine_grow_theme", { width: 190 });
  const drawBtn = secondaryButton("mine_grow_draw", { width: 190 });
  const bossBtn = secondaryButton("mine_grow_boss", { width: 190 });
  const suitBtn = secondaryButton("mine_grow_suit", { width: 190 });
  const ways = column(
    { gap: spacing.md },
    row({ gap: spacing.md, justify: "center" }, themeBtn, drawBtn),
    row({ gap: spacing.md, justify: "center" }, bossBtn, suitBtn),
  );
  const frameGroup = popGroup("mine_lost", bodyText("mine_grow", { textAlign: "center" }), ways);
  return { root: frameGroup, parts: { frameGroup, themeBtn, drawBtn, bossBtn, suitBtn } };
});

/** A lost fight, and four ways to grow stronger. */
export class MineFailPop extends BasePopFrame<PartsOf<typeof failSkin>> {
  constructor() {
    super("MineFailPop", failSkin);
  }

  protected override initEvent(): void {
    const { themeBtn, drawBtn, bossBtn, suitBtn } = this.parts;
    this.onTap(themeBtn, () => this.leaveFor(() => SwitchHelps.openThemeWeek()));
    this.onTap(drawBtn, () => this.leaveFor(() => SwitchHelps.openLotterySkgm()));
    this.onTap(bossBtn, () => this.leaveFor(() => SwitchHelps.openBoss()));
    this.onTap(suitBtn, () => this.leaveFor(() => SwitchHelps.openGodSuit()));
  }

  private leaveFor(open: () => void): void {
    // Closing comes first, so the next screen is not opened while this pop-up still stands.
    this.dispose();
    open();
  }

  protected override removeEvent(): void {
    // Sits in the teardown hook and not in the four tap handlers, so the reset is not tied to the
    // player picking one of them.
    App.mine.resetBattle();
  }
}
