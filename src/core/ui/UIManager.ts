import { noteOpening } from "../net/openingRequests";
import { singleton } from "../utils/singleton";
import type { LazyClass } from "./screens/LazyClass";
import { ScreenManager } from "./screens/ScreenManager";
import type {
  Frame,
  ParamsOf,
  Popup,
  PopupClass,
  PopupId,
  Popups,
  ScreenId,
  ScreenParams,
} from "./screens/screenTypes";
import type { BarView } from "./views/BarView";

/** The screen that a pop-up belongs to and closes with; nothing for a pop-up of its own. */
type Owner = ScreenId | null | undefined;

interface Showable {
  show(): void;
}

/** Opens and closes every screen and pop-up (`App.ui`), and remembers where to go back to. */
export class UIManager extends ScreenManager {
  private readonly _popuiDict = new Map<string, Set<Popup>>();
  private readonly _enterMapDict = new Map<number, { isEnter: boolean; show(): void }>();
  private readonly _barDict = new Set<BarView<object>>();
  private readonly _topUIList = new Set<Showable>();
  private hiddenBars = 0;

  static get instance(): UIManager {
    return singleton(UIManager);
  }

  /** Loads and opens a screen, handing it the parameters. Opening one that is open closes it. */
  open<Id extends ScreenId>(id: Id, ...params: ScreenParams<Id>): boolean {
    return this.$open(id, params);
  }

  /** Hands new parameters to a screen if it is open, and answers whether it is. */
  updateFrame(id: ScreenId, params: readonly unknown[]): boolean {
    const frame = this.findFrame(id);
    frame?.preData(...params);
    return frame !== undefined;
  }

  /** Shows a pop-up over its owner, which is opened when need be and is given `ownerParams`. */
  popup<P extends Popup>(
    owner: Owner,
    popupClass: PopupClass<P>,
    ownerParams?: readonly unknown[] | null,
    ...params: ParamsOf<P>
  ): P {
    return this.$popup(owner, popupClass, ownerParams, params);
  }

  /** Like `popup`, for a pop-up that the caller has made. */
  pop<P extends Popup>(owner: Owner, ownerParams: readonly unknown[] | null | undefined, popup: P): P {
    popup.show();
    if (!owner) return popup;
    this.adopt(this.frameIdOf(owner), popup);
    const frame = this.findFrame(owner);
    if (frame && ownerParams) frame.preData(...ownerParams);
    // An owner that is still loading keeps the parameters it was opened with, unless it is given others.
    else if (!frame && (ownerParams || !this.isOpening(owner))) this.$open(owner, ownerParams ?? []);
    return popup;
  }

  /** Shows a registered pop-up, loading it first if need be: the way for models, which import no views. */
  showPopup<Id extends PopupId>(id: Id, ...params: ParamsOf<Popups[Id]>): Promise<Popup | undefined> {
    return this.showPopupByName(id, params);
  }

  /** Like `showPopup`, towards a feature that may not be built. Gives nothing when the pop-up cannot be shown. */
  async showPopupByName(id: string, params: readonly unknown[] = [], owner?: Owner): Promise<Popup | undefined> {
    const source = this._popuiClz.get(id);
    if (!source) return undefined;
    const popupClass = source.current && this.holdArt(id) ? source.current : await this.loadPopup(id, source);
    const popup = popupClass && this.$popup(owner, popupClass, null, params);
    popup?.own(() => this.releaseArt(id));
    return popup;
  }

  /**
   * Records a screen to open on entering that map (`isEnter`) or, as is usual, on entering any other after it. Closing it
   * then leads to where it would lead now, whether the screens are still open or have just been closed. A screen that the
   * player has opened meanwhile stays instead.
   */
  enterMapOpenUI(
    mapId: number,
    id: ScreenId,
    popupClass?: PopupClass | null,
    isEnter = false,
    ...params: unknown[]
  ): void {
    const { trail } = this;
    const show = () => this.returnVia(trail, () => this.showRecorded(id, popupClass, params));
    this._enterMapDict.set(mapId, { isEnter, show });
  }

  /** Records the screen that is open, to be shown again on the way back from that map. */
  comeBackFrom(mapId: number): void {
    const show = this.wayBackHere();
    if (show) this._enterMapDict.set(mapId, { isEnter: false, show });
  }

  /** Closes all screens. What it gives leads the player back to theirs, unless they have opened another since. */
  setAside(): () => void {
    const comeBack = this.wayBackHere();
    this.closeAll();
    return () => {
      if (!this.isInUse) comeBack?.();
    };
  }

  clearMapOpenUI(mapId: number): void {
    this._enterMapDict.delete(mapId);
  }

  addBar(bar: BarView<object>): void {
    this._barDict.add(bar);
    if (!(bar.barType & this.hiddenBars)) bar.show();
  }

  /** The view is shown again after every map entry. */
  addTopUISwitchMap(view: Showable): void {
    this._topUIList.add(view);
  }

  removeTopUISwitchMap(view: Showable): void {
    this._topUIList.delete(view);
  }

  /** Called by the scene after each map entry. `hiddenBars` holds the `barType` bits of the bars that the map hides. */
  $enterMap(mapId: number, hiddenBars = 0): void {
    this.hiddenBars = hiddenBars;
    for (const bar of this._barDict) {
      if (bar.barType & hiddenBars) bar.hide();
      else bar.show();
    }
    for (const view of this._topUIList) view.show();
    const { isInUse } = this;
    if (!isInUse) this.forgetTrail();
    for (const [recordedMap, record] of [...this._enterMapDict]) {
      if ((recordedMap === mapId) !== record.isEnter) continue;
      this._enterMapDict.delete(recordedMap);
      if (!isInUse) record.show();
    }
  }

  protected override destroyUI(frame: Frame): void {
    for (const popup of [...(this._popuiDict.get(frame.id) ?? [])]) popup.dispose();
    super.destroyUI(frame);
  }

  private wayBackHere(): (() => void) | undefined {
    const trail = this.trailFromHere();
    const place = trail.at(-1);
    return place && (() => this.returnVia(trail.slice(0, -1), () => this.$open(place.id, place.params)));
  }

  /** Behind the indicator, or an impatient second tap would bring a second pop-up. */
  private async loadPopup(id: string, source: LazyClass<PopupClass>): Promise<PopupClass | undefined> {
    const loading = this.loadView(id, source);
    this.beginWait(loading);
    const popupClass = await loading;
    this.endWait(loading);
    return popupClass;
  }

  private $popup<P extends Popup>(
    owner: Owner,
    popupClass: PopupClass<P>,
    ownerParams: readonly unknown[] | null | undefined,
    params: readonly unknown[],
  ): P {
    const popup = new popupClass();
    if (params.length > 0) noteOpening(popup, () => popup.preData(...params));
    return popup.disposed ? popup : this.pop(owner, ownerParams, popup);
  }

  private adopt(frameId: string, popup: Popup): void {
    const popups = this._popuiDict.get(frameId) ?? new Set();
    this._popuiDict.set(frameId, popups.add(popup));
    popup.own(() => popups.delete(popup));
  }

  private showRecorded(id: ScreenId, popupClass: PopupClass | null | undefined, params: readonly unknown[]): void {
    if (popupClass) this.$popup(id, popupClass, null, params);
    else if (!this.findFrame(id)) this.$open(id, params);
  }
}
