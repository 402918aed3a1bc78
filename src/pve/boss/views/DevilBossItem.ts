/*
 * Draws one boss entry and keeps it current. New data passes through `dataChanged`, which derives
 * the visibility of the parts from two facts: whether a revival time is set, and whether the id is
 * other than 0. Each heartbeat compares that time with the server clock, and once it is reached
 * the entry is reset and redrawn by the same path. A tap on the button sends the whole entry out
 * as the selected boss.
 */
import { PlayerHandler } from "@/battle/units/PlayerHandler";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { serverClock } from "@/core/time/ServerClock";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import type { PartsOf } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { colors, qualityColor } from "@/widgets/theme";
import type { BossListEntry } from "@/world/map/protocol";
import { devilBossItemSkin } from "./DevilBossItem.skin";

const UNKNOWN_HEAD = 1;

/** One boss of the map: its life and owner, or the time until it revives. */
export class DevilBossItem extends BaseItemRenderer<BossListEntry, PartsOf<typeof devilBossItemSkin>> {
  constructor() {
    super(devilBossItemSkin);
    // Turns thousandths into a percentage with two decimals: 255 reads "25.50%" and 1000 reads
    // "100.00%".
    this.parts.lifeBar.labelFunction = (life) => `${(life / 10).toFixed(2)}%`;
  }

  protected override initEvent(): void {
    this.addGevent(QVEvent.HEARTBEAT, this.checkRevival);
    this.onTap(this.parts.goBtn, () => {
      if (this.data) DispatcherManager.dispatch(GEvent.BOSS_SELECTED, this.data);
    });
  }

  protected override dataChanged(boss: BossListEntry): void {
    const { headImg, rareMark, killedMark, nameTxt, ownerTxt, lifeBar, timeTxt, goBtn, foughtTxt } = this.parts;
    // Any revival time other than 0 counts as dead, even one just past: it is the heartbeat that
    // clears it, not this method.
    const isDead = Boolean(boss.atktime);
    const isOut = boss.id !== 0;
    headImg.source = IconManager.getBossHeadIconById(boss.hd ?? UNKNOWN_HEAD);
    headImg.filters = isDead ? [UIFilter.getGrayFilter()] : [];
    nameTxt.text = boss.n ?? Language.getString("boss_rare");
    nameTxt.textColor = boss.fd ? qualityColor(boss.fd) : colors.textGold;
    ownerTxt.text = isOut ? Language.getString("boss_owner", ownerOf(boss)) : Language.getString("boss_rare_hidden");
    // A living boss with id 0 shows the hint that it is hidden. Others show this line only if `ow`
    // came at all; an empty `ow` still shows, with the text for nobody.
    ownerTxt.visible = !isDead && (!isOut || boss.ow !== undefined);
    rareMark.visible = boss.sp === 1;
    killedMark.visible = isDead;
    timeTxt.set({ visible: isDead, endSecond: boss.atktime ?? 0 });
    // Missing life means unhurt, so the bar is full; a life of 0 is kept as 0.
    lifeBar.set({ visible: isOut && !isDead, value: boss.h ?? lifeBar.maximum });
    // Reads the bar's visibility set just above, so the order matters. While the bar shows, either
    // this text or the button shows, and otherwise neither does.
    foughtTxt.visible = lifeBar.visible && PlayerHandler.instance.selectedFoe?.data.id === boss.id;
    goBtn.visible = lifeBar.visible && !foughtTxt.visible;
  }

  private checkRevival(): void {
    // With a time of 500 the boss stays dead at second 499 and revives at 500.
    if (!this.data?.atktime || this.data.atktime > serverClock.serverSecond) return;
    // Life is cleared together with the time; otherwise the redraw would show the value left from
    // before the death instead of a full bar.
    Object.assign(this.data, { atktime: 0, h: undefined });
    this.redraw();
  }
}

function ownerOf({ ow: name, owf: guild }: BossListEntry): string {
  if (!name) return Language.getString("rank10");
  return guild ? `[${guild}] ${name}` : name;
}
