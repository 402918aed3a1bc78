import { App } from "../App";
import type { PrivilegeTemp } from "../config/rows";
import { PlayerMsgProxy } from "../player/PlayerMsgProxy";
import { FuncOpenAction } from "../ui/actions/FuncOpenAction";
import { singleton } from "../utils/singleton";
import { type OpenInfo, Unveil } from "./protocol";
import { SwitchId } from "./SwitchId";

/** The pop-up that presents a newly opened function; it is given the function's open-condition row. */
const FUNCTION_OPEN_POPUP = "FuncOpenPop";

/** Which functions still wear their lock (`App.openfeatures`). */
export class OpenFeaturesManager {
  readonly openInfo: OpenInfo = {};
  /** The open-condition rows that a new chapter has met, until `openNewFeature` presents them. */
  openTemp: readonly PrivilegeTemp[] = [];

  static get instance(): OpenFeaturesManager {
    return singleton(OpenFeaturesManager);
  }

  /** Whether the function has yet to be unveiled. That is so from the start, also while it is out of reach. */
  getStatus(switchId: number): boolean {
    return this.openInfo[switchId] === Unveil.Pending;
  }

  setStatus(switchId: number): void {
    this.openInfo[switchId] = Unveil.Done;
  }

  /** Takes the lock off a function that the player has reached, here and on the server. */
  unveil(switchId: number): void {
    if (!this.getStatus(switchId)) return;
    PlayerMsgProxy.sendOpenFeaturesType(switchId);
    this.setStatus(switchId);
  }

  /** Presents the functions of `openTemp` one after another, once the player is on the main screen. */
  openNewFeature(): void {
    const opened = this.openTemp.filter((row) => this.getStatus(row.sonType));
    this.openTemp = [];
    for (const row of opened) App.aqueue.addAction(FuncOpenAction, FUNCTION_OPEN_POPUP, row);
  }

  spaceTimeState(): boolean {
    return !this.getStatus(SwitchId.SpacetimeDoor);
  }
}
