/*
 * Runs a replayed boss fight from the call of the boss to the return to the chapter map. Once a
 * result is there, victory and defeat both lead through `backToRoad` to `comeDown`, which starts
 * the collapse and calls `exit` after a delay. The field `mc` holds the falling stones and also
 * marks that the collapse has begun, so repeated calls of `backToRoad` start it once.
 */
import { ActionId } from "@/battle/actions/ActionId";
import { BattleAction } from "@/battle/actions/BattleAction";
import { NpcHpView } from "@/battle/hud/NpcHpView";
import { MapHangupObiter } from "@/battle/maps/MapHangupObiter";
import { MapMsgProxy } from "@/battle/maps/MapMsgProxy";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { StaticData } from "@/core/config/StaticData";
import { GApp } from "@/core/GApp";
import { existing } from "@/core/utils/singleton";
import type { MovieEffect } from "@/widgets/effects/MovieEffect";
import { MapChatPop } from "@/world/chat/MapChatPop";
import { MapOutcome, type MapResult } from "@/world/map/protocol";
import { FLIGHT_WORDS, ROCKFALL } from "./rockfall";

/**
 * The wait before the collapse, kept only if there were goods to pick up.
 */
const GATHER_MS = 500;
/**
 * The quake's 3500 ms are longer than the 3000 of `FLIGHT_MS`, so the shaking lasts until the
 * player leaves.
 */
const QUAKE = { range: 10, delay: 100, ms: 3500 };
const WORDS = { ms: 1500, above: 100 };
const FLIGHT_MS = 3000;

/**
 * A chapter's boss that is fought once more, on a map of its own. When it has fallen no frame opens: the place comes
 * down, and the player flees to the chapter map.
 */
export class MapMainBossObiter extends MapHangupObiter {
  private mc: MovieEffect | undefined;

  /** The boss is called as soon as the run begins. */
  override startRun(): void {
    // Read ahead of the base method, so that it tells the state before this call. A repeated start
    // does not call the boss again.
    const isFirst = !this.isStartRun;
    super.startRun();
    if (isFirst && this._data) this.__callMainBossHandler(this._data.mapId);
  }

  override exit(): void {
    // The delayed call from `comeDown` ends here too. Without map data no request is sent and no
    // scene is changed.
    if (!this._data) return;
    MapMsgProxy.mapExit();
    App.ui.comeBackFrom(this._data.mapId);
    App.ui.closeAll();
    App.scene.enterChapter();
  }

  override dispose(): void {
    this.mc?.dispose();
    super.dispose();
  }

  protected override __showResultHandler(): void {
    existing(NpcHpView)?.hide();
    // The order of the branches matters. A demon play goes to the base class before any result is
    // needed. Without a result, or while a story plays, nothing happens beyond hiding the life
    // bar, and a later call has to take it up. Only then does the outcome count.
    if (this._demonPlay) super.__showResultHandler();
    else if (!this._mapResult || App.story.playing) return;
    else if (this._mapResult.r !== MapOutcome.Win) this.admitDefeat(this._mapResult);
    else if (this.pickupGoods()) this.later(GATHER_MS, () => this.backToRoad());
    else this.backToRoad();
  }

  protected override backToRoad(): void {
    if (this._data && !this.mc) this.comeDown();
  }

  private admitDefeat({ timeout }: MapResult): void {
    showTip(timeout ? "result_timeout" : "result_fallen");
    this.backToRoad();
  }

  private comeDown(): void {
    // One position serves both the speech bubble and the stones.
    const x = Math.floor(this._playerHandler.x);
    const y = Math.floor(this._playerHandler.y);
    BattleAction.instance.do(ActionId.Shake, undefined, QUAKE.range, QUAKE.delay, undefined, QUAKE.ms);
    // If the table or this entry is missing, the list is empty and no bubble appears. A dead
    // player says nothing either, but the stones fall all the same.
    const [words] = StaticData.MAP_CHAT_POP?.[FLIGHT_WORDS] ?? [];
    if (words && !this._playerHandler.isDie) {
      const bubble = new MapChatPop();
      bubble.preData(words);
      bubble.show(WORDS.ms);
      bubble.pointAt(x, y - WORDS.above);
    }
    this.mc = App.uiEffFactory.getMovieEffect().set({ x, y });
    this.mc.play(ROCKFALL);
    GApp.avatarLayer.addEffect(this.mc);
    this.later(FLIGHT_MS, () => this.exit());
  }
}
