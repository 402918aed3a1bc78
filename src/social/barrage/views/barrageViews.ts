/*
 * Sets up the comment views of four screens; each says where its lines come from, how large it is
 * and which label it uses. The base class splices the lines it shows out of the array that
 * `source` returns, so the lists shrink as comments appear. Only the war band view refills its
 * list itself; the others show nothing new until their list is filled elsewhere.
 */
import { App } from "@/core/App";
import type { GuildWarLine } from "../guildWarLines";
import { BarrageView } from "./BarrageView";
import { ManyBossBarrageLabel } from "./ManyBossBarrageLabel";
import { SWarBarrageLabItem } from "./SWarBarrageLabItem";

const HEIGHT = 472;

/** Lines in the form of those about bosses. */
abstract class DeedsBarrageView extends BarrageView<string> {
  protected override setWH(): void {
    this.set({ width: App.layer.width, height: HEIGHT, horizontalCenter: 0 });
  }

  protected override createLabel(line: string): ManyBossBarrageLabel {
    return new ManyBossBarrageLabel().set({ text: line });
  }
}

/** Over the screen on which war bands are founded. It never runs dry. */
export class BteamBarrageView extends DeedsBarrageView {
  constructor() {
    super("BteamBarrageView");
  }

  /**
   * At 320 high, three lanes put the possible heights about 31 apart, closer than a label is tall,
   * so the spacing relies on `initBarrage` looking at labels ahead.
   */
  protected override setWH(): void {
    this.set({ width: App.layer.width, height: 320, horizontalCenter: 0 });
  }

  protected override source(): string[] {
    const { barrage } = App;
    // The refill puts a new array in the manager, so the list must be read again afterwards, not
    // kept from before.
    if (barrage.bteamCreateBarrage.length === 0) barrage.initBteamCreateBarrage();
    return barrage.bteamCreateBarrage;
  }
}

/** Over the guild's boss. */
export class FBossBarrageView extends DeedsBarrageView {
  constructor() {
    super("FBossBarrageView");
  }

  protected override source(): string[] {
    return App.barrage.familyBossBarrage;
  }
}

/** Over the guild's hunt. */
export class FHunterBarrageView extends DeedsBarrageView {
  constructor() {
    super("FHunterBarrageView");
  }

  /**
   * Two lanes in 472 pixels put the possible heights about 71 apart, against 48 with the usual
   * three.
   */
  protected override setMaxRow(): void {
    this.maxRow = 2;
  }

  protected override source(): string[] {
    return App.barrage.familyHunterBarrage;
  }
}

/** Over the map of a guild war. */
export class SWarBarrageView extends BarrageView<GuildWarLine> {
  constructor() {
    super("SWarBarrageView");
    this.verticalCenter = 0;
  }

  protected override setWH(): void {
    this.set({ width: App.layer.width, height: HEIGHT });
  }

  protected override source(): GuildWarLine[] {
    return App.sectwarchat.barragList;
  }

  protected override createLabel(line: GuildWarLine): SWarBarrageLabItem {
    return new SWarBarrageLabItem().set({ data: line });
  }
}
