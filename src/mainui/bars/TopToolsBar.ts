/*
 * Lays out the top bar's sections and keeps the state of a special fight. Setting `showBattleUI`
 * only dispatches BATTLE_UI_CHANGE; the field itself changes in `onBattleUI`, which listens for
 * that event, so a dispatch from elsewhere has the same effect. From there the bar moves and folds
 * or unfolds.
 */
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { singleton } from "@/core/utils/singleton";
import { group, type PartsOf, skin } from "@/engine";
import { BarType } from "../BarType";
import { BUTTON, barMetrics } from "../barMetrics";
import { whiteListChapter } from "../barTables";
import type { BarButton } from "../buttons/BarButton";
import { TopToolsSecBar } from "../buttons/SubBar";
import { privilegeWatch } from "../privilegeWatch";
import { CollapsibleBar, foldToggle, TOGGLE_SIZE } from "./CollapsibleBar";
import { placeButtons } from "./placeButtons";

/**
 * The payload is true when the bar is folded, the reverse of `displayState`.
 */
declare module "@/core/events/GEvent" {
  interface GameEvents {
    SCORE_STATE_CHANGE: [collapsed: boolean];
  }
}

const { margin, buttonsTop, leftWidth, welfareBottom } = barMetrics;
const TOP_IN_BATTLE = 10;

const topToolsBarSkin = skin("TopToolsBar", () => {
  const switchBtn = foldToggle({ right: 0, top: 13 });
  const bigGroup = group({ right: TOGGLE_SIZE, top: 0 });
  return { root: group({ right: 2, top: buttonsTop }, bigGroup, switchBtn), parts: { switchBtn, bigGroup } };
});

/** The rows of feature and activity buttons. In a fight it moves up to where the header was. */
export class TopToolsBar extends CollapsibleBar<PartsOf<typeof topToolsBarSkin>> {
  protected override _barType = BarType.Top;
  protected override readonly hidesInBattle = false;
  protected readonly bar = "top";
  protected override readonly groups = { table: StaticData.TOPTOOL_BAR_BTN_GROUP, subBar: TopToolsSecBar.instance };
  private _showBattleUI = false;

  constructor() {
    super("TopToolsBar", topToolsBarSkin);
  }

  static get instance(): TopToolsBar {
    return singleton(TopToolsBar);
  }

  /** True while a special fight is on. Setting it tells all bars, and leaving the map ends it. */
  get showBattleUI(): boolean {
    return this._showBattleUI;
  }

  set showBattleUI(shown: boolean) {
    if (shown !== this._showBattleUI) DispatcherManager.dispatch(GEvent.BATTLE_UI_CHANGE, shown);
  }

  protected override initEvent(): void {
    super.initEvent();
    // `privilegeWatch` is spread only when SEND_OVER comes, so the bar listens for what it holds
    // by then.
    this.addGevent(GEvent.SEND_OVER, () => this.refreshOn([...privilegeWatch], this.updateView));
    this.addGevent(GEvent.BATTLE_UI_CHANGE, this.onBattleUI);
    this.addGevent(GEvent.SCENE_LEAVE, () => {
      // This goes through the setter, so nothing is dispatched when no fight was on.
      this.showBattleUI = false;
    });
  }

  protected placeSections(sections: readonly (readonly BarButton[])[]): void {
    const width = App.layer.width - leftWidth - TOGGLE_SIZE - 2;
    // Besides the strips above and below, one button's height and a margin stay free. `buttonsTop`
    // is taken off in a fight too, though the bar then stands at 10.
    const height = App.layer.barLayer.height - buttonsTop - welfareBottom - BUTTON.height - margin;
    placeButtons(this.parts.bigGroup, sections, { width, height, from: "top right", flow: "rows" });
  }

  protected override whiteGroupUpdate(): void {
    super.whiteGroupUpdate();
    DispatcherManager.dispatch(GEvent.SCORE_STATE_CHANGE, !this.displayState);
  }

  private onBattleUI(shown: boolean): void {
    // A repeated event must not get further, or it would overwrite a fold or unfold made since the
    // first one.
    if (shown === this._showBattleUI) return;
    this._showBattleUI = shown;
    this.top = shown ? TOP_IN_BATTLE : buttonsTop;
    // Leaving a fight unfolds the bar in every case; entering one folds it unless both conditions
    // below hold.
    this.displayState = !shown || this.staysExpandedInBattle();
  }

  private staysExpandedInBattle(): boolean {
    // The chapter limit is inclusive: if `whiteListChapter()` gave 30, chapter 29 would fold the
    // bar and chapter 30 would leave it open.
    return !App.scene.isShowTopView(App.scene.sceneType) && App.playerVo.chapter >= whiteListChapter();
  }
}
