/*
 * Adds a mount, wings and a trail of after-images to the battle figure. Whether the mount is
 * hidden and whether the unit is dead together decide which parts are visible and which action
 * each part plays. A carried movement starts the trail, which reads its position and picture back
 * from this figure through the `GhostSource` getters; the end of the movement, a new action or
 * hiding ends it.
 */
import { App } from "@/core/App";
import { DisplayQuality } from "@/core/settings/protocol";
import type { Bitmap } from "@/engine";
import { AvatarConsts, type PartKey } from "../AvatarConsts";
import type { PlateRecord } from "../plates/PlateRecord";
import { RoleName } from "../plates/RoleName";
import { BattleAvatarView } from "./BattleAvatarView";
import { type GhostSource, GhostView } from "./GhostView";

const { PART_MOUNT, PART_WING, ACTION_DIE, ACTION_WALK, ACTION_STAND } = AvatarConsts;

/** A player's figure. On a mount it stands and is carried; in a dash it trails after-images. */
export class RoleView extends BattleAvatarView implements GhostSource {
  private mountHidden = false;
  private trail?: GhostView;

  constructor(public isPlayer = false) {
    super();
  }

  get ghost(): Bitmap | undefined {
    return this._bodyPart;
  }

  get gx(): number {
    return this.x + (this.ghost?.x ?? 0);
  }

  get gy(): number {
    return this.y + (this.ghost?.y ?? 0);
  }

  get gscaleX(): number {
    return this._modelSpr.scaleX;
  }

  hideMount(): void {
    this.mountHidden = true;
    this.pose();
  }

  showMount(): void {
    this.mountHidden = false;
    this.pose();
  }

  override hide(): void {
    this.trail?.dispose();
    this.trail = undefined;
    super.hide();
  }

  /**
   * A new action ends a carried movement without `acrOver`, so the trail has to be stopped here
   * too.
   */
  override setAction(action: string): void {
    super.setAction(action);
    this.trail?.stop();
  }

  override acrAction(): void {
    super.acrAction();
    if (!this.isPlayer || !App.gamesetting.isHigher(DisplayQuality.High)) return;
    // An earlier trail may still be fading; it is dropped so that two chains never follow one
    // figure.
    this.trail?.dispose();
    this.trail = new GhostView();
    this.trail.start(this);
  }

  override acrOver(): void {
    super.acrOver();
    this.trail?.stop();
  }

  protected override createPlate({ showName }: PlateRecord): RoleName | undefined {
    return showName === false ? undefined : new RoleName();
  }

  /**
   * With a visible mount, walking becomes standing for whichever part asks, the mount included
   * unless its own class decides otherwise.
   */
  protected override actionOf(key: PartKey): string {
    const riding = this._partDict.has(PART_MOUNT) && !this.mountHidden;
    return riding && this._action === ACTION_WALK ? ACTION_STAND : super.actionOf(key);
  }

  protected override pose(): void {
    const alive = this._action !== ACTION_DIE;
    this._partDict.get(PART_MOUNT)?.set({ visible: alive && !this.mountHidden });
    this._partDict.get(PART_WING)?.set({ visible: alive });
    super.pose();
  }
}
