/*
 * Draws the panel over the arena: the guild's place, the countdown, the player's own score, the
 * buffs and a chip for each entry of ARENA_BOSSES. Chips, bars and marks are parallel arrays in
 * the order of ARENA_BOSSES, so one index leads to all three and to the boss itself. Events about
 * score, statistics and buffs renew the texts; attacks, changed boss nodes and the heartbeat renew
 * the chips. A tap on a chip dispatches the choice of that boss, and the mark shows whichever boss
 * the map has as its target.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { inPercent } from "@/core/utils/shares";
import { column, FILL, group, image, type PartsOf, row, skin } from "@/engine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { colors, glassPanel, ONE_LINE, progressBar, slotHighlight, spacing, valueText } from "@/widgets/theme";
import { ARENA_BOSSES } from "../arena";
import type { MapFamilyScuffleObiter } from "../MapFamilyScuffleObiter";

const CHIP = { width: 76, height: 76 };
/**
 * The end of each bar's scale, which is in percent, and also the full life assumed for a boss
 * whose attributes are not there.
 */
const FULL = 100;

/** A boss's portrait over its life. A tap goes for it. */
function bossChip({ head, isMain }: (typeof ARENA_BOSSES)[number]) {
  // The main boss stands out by a larger portrait and a red bar.
  const size = isMain ? 62 : 52;
  const picture = image(IconManager.getBossHeadIconById(head), { width: size, height: size });
  const bar = progressBar({
    tone: isMain ? "red" : "jade",
    labelled: false,
    maximum: FULL,
    value: FULL,
    left: 4,
    right: 4,
    bottom: 2,
    height: 10,
  });
  const mark = slotHighlight({ ...FILL, visible: false });
  picture.set({ horizontalCenter: 0, bottom: 8 });
  return { bar, mark, chip: group({ ...CHIP, touchThrough: false }, picture, bar, mark) };
}

const topSkin = skin("MapFSTopView", () => {
  const chips = ARENA_BOSSES.map(bossChip);
  // Both texts take an equal share of the free width, which keeps the countdown between them in
  // the middle.
  const text = () => valueText({ ...ONE_LINE, flex: 1 });
  const [rankTxt, ownTxt] = [text(), text()];
  const timeTxt = countdown(undefined, { ...ONE_LINE, width: 110, textAlign: "center", textColor: colors.textGold });
  const buffTxt = valueText({ ...ONE_LINE, textColor: colors.gain });
  return {
    root: glassPanel(
      { left: 6, right: 6, top: 6, padding: spacing.xs, gap: 2 },
      row({ gap: spacing.xs }, rankTxt, timeTxt, ownTxt),
      row({ justify: "evenly", gap: spacing.xs }, ...chips.map(({ chip }) => chip)),
      column({ align: "center" }, buffTxt),
    ),
    parts: {
      rankTxt,
      timeTxt,
      ownTxt,
      buffTxt,
      chips: chips.map(({ chip }) => chip),
      bars: chips.map(({ bar }) => bar),
      marks: chips.map(({ mark }) => mark),
    },
  };
});

/** Over the arena: how the guild and the player stand, the time left, and the life of all bosses. */
export class MapFSTopView extends BaseUI<PartsOf<typeof topSkin>> {
  constructor(private readonly map: MapFamilyScuffleObiter) {
    super("MapFSTopView", topSkin);
    App.layer.addToLayer(this, Layer.MapOverlay);
  }

  protected override initData(): void {
    const { timeTxt, chips } = this.parts;
    // The countdown wants an end on the server's clock, not a duration: with the clock at 1000 and
    // 300 seconds to go, it ends at 1300.
    timeTxt.endSecond = App.clock.serverSecond + App.fs.getFamilyScuffleRankTime();
    for (const [index, chip] of chips.entries()) this.onTap(chip, () => this.choose(index));
    this.refreshOn(
      [GEvent.FAMILY_SCUFFLE_SCORE, GEvent.FAMILY_SCUFFLE_FM_STAT, GEvent.FAMILY_SCUFFLE_PLAYER_BUFF],
      this.updateStanding,
    );
    this.refreshOn([GEvent.MAP_ATTACK, GEvent.MAP_BOSS_NODES, QVEvent.HEARTBEAT], this.updateBosses);
    this.updateStanding();
    this.updateBosses();
  }

  private updateStanding(): void {
    const { rankTxt, ownTxt, buffTxt } = this.parts;
    const { fmStat, fSMapInfo, playerBuff } = App.fs;
    // The place follows the order of fmStat: index 2 is shown as place 3. A guild that is not in
    // the list gives -1, and the text stays empty.
    const place = fmStat.findIndex(({ familyId }) => familyId === App.playerVo.familyid);
    rankTxt.richText = place < 0 ? "" : Language.getString("fs_guild_place", place + 1, fmStat[place]?.score ?? 0);
    ownTxt.richText = Language.getString("lxw_own_score", fSMapInfo.score);
    buffTxt.richText = Language.getString("fs_buffs", App.fs.getBuffCount(), playerBuff.streak);
  }

  private updateBosses(): void {
    const { bars, chips, marks } = this.parts;
    for (const [index, bar] of bars.entries()) {
      const boss = this.bossAt(index);
      // A boss that is not found has no attributes, so the defaults give 0 of 100: the bar is
      // empty and the chip is dimmed. A boss with 300 of 1200 left gives 25.
      const { lefthp = 0, hp = FULL } = boss?.data.attr ?? {};
      bar.value = inPercent(lefthp, hp);
      chips[index]?.set({ alpha: lefthp > 0 ? 1 : 0.35 });
      // Both tests are needed. With no target and a fallen boss, both sides of the comparison
      // could be undefined, and the chip of the fallen boss would be marked.
      marks[index]?.set({ visible: boss !== undefined && boss === this.map.target });
    }
  }

  private choose(index: number): void {
    const boss = this.bossAt(index);
    // Only a boss that is still found can be chosen; for any other a tip names it by its nodeType.
    if (boss) DispatcherManager.dispatch(GEvent.MAP_SELECTED_FOE, { id: boss.data.id });
    else showTip("fs_13", Language.getString(`fs_boss_${ARENA_BOSSES[index]?.nodeType}`));
    // Brings the chips up to date right after the tap, without waiting for the next heartbeat.
    this.updateBosses();
  }

  /** Nothing once it has fallen. */
  private bossAt(index: number) {
    // Matched by nodeType and not by position, since the map's list may be in another order or
    // have fewer entries than ARENA_BOSSES.
    return this.map.bosses.find(({ data }) => data.nodeType === ARENA_BOSSES[index]?.nodeType);
  }
}
