import { GApp } from "@/core/GApp";
import { GConfig } from "@/core/GConfig";
import { anchorAtCentre, Bitmap, resources } from "@/engine";
import { AvatarConsts, type PartKey } from "../AvatarConsts";
import { AvatarPart } from "../parts/AvatarPart";
import { LayeredView } from "../parts/LayeredView";
import { createMapPart } from "../parts/partKinds";
import type { AvatarName } from "../plates/AvatarName";
import type { PlateRecord } from "../plates/PlateRecord";

/** How long an action lasts whose sheet has not arrived: the fight does not wait for pictures. */
const FRAMES_WITHOUT_ART = 7;
/** The head height of a figure whose shadow has its natural size. */
const SHADOW_FITS_HEIGHT = 120;

/** A unit's figure on the map. It appears with `show`, and keeps its name plate, if any, above its head. */
export class AvatarView extends LayeredView {
  playInterval = GConfig.PLAY_AVATAR_INTERVAL;

  protected plate?: AvatarName;
  protected readonly shadow = this.addChildAt(centredBitmap("main_json.avatar_shadow_png"), 0);
  private shown = false;
  private actionEnded = false;
  /** While a jump or a dash moves the figure, its pose is held. */
  private isCarried = false;
  private stretchedTo: number | undefined;

  constructor() {
    super();
    this.own(() => {
      this.hide();
      this.plate?.dispose();
    });
  }

  /** The height of the head above the feet. */
  get heady(): number {
    return (this._bodyPart?.heady ?? 0) * this.scale;
  }

  get footy(): number {
    return this.y;
  }

  /** The middle of the body, where blows land. */
  get bx(): number {
    return this.x;
  }

  get by(): number {
    return this.y - this.heady / 2;
  }

  get frameSize(): number {
    return this._bodyPart?.frameSize ?? 0;
  }

  show(): void {
    if (this.shown || this.disposed) return;
    this.shown = true;
    GApp.avatarLayer.register(this);
    this.showPlate();
  }

  hide(): void {
    if (!this.shown) return;
    this.shown = false;
    GApp.avatarLayer.unregister(this);
    this.plate?.removeFromParent();
  }

  override setAction(action: string): void {
    super.setAction(action);
    this.actionEnded = this.isCarried = false;
    this.stretchedTo = undefined;
  }

  /** Makes the present action last this many milliseconds, however many frames its sheet turns out to have. */
  stretchAction(ms: number): void {
    this.stretchedTo = ms;
  }

  /** A movement action has taken hold of the figure, until `acrOver` or the next action. */
  acrAction(): void {
    this.isCarried = true;
  }

  acrOver(): void {
    this.isCarried = false;
  }

  /** Gives the figure the plate that its kind has for this record, and fills it. */
  updateData(record?: PlateRecord): void {
    if (!record || this.disposed) return;
    if (!this.plate) {
      this.plate = this.createPlate(record);
      this.showPlate();
    }
    this.plate?.updateData(record);
  }

  updateHp(): void {
    this.plate?.updateHp();
  }

  override update(): void {
    super.update();
    this.shadow.scaleX = this.shadow.scaleY = (this._bodyPart?.heady ?? 0) / SHADOW_FITS_HEIGHT;
    this.placePlate();
    if (this.actionEnded || this.isCarried || !this.hasPlayedThrough()) return;
    this.actionEnded = true;
    this.actionOver(this._action);
  }

  /** Called once when an action has shown its last frame. */
  protected actionOver(_action: string): void {}

  protected createPlate(_record: PlateRecord): AvatarName | undefined {
    return undefined;
  }

  /** How far above the feet the plate stands. */
  protected get plateHeight(): number {
    return this.heady;
  }

  protected override get frameInterval(): number {
    return this.stretchedTo ? this.stretchedTo / (this.frameSize || FRAMES_WITHOUT_ART) : this.playInterval;
  }

  protected createPart(key: PartKey): AvatarPart {
    return createMapPart(key, AvatarPart);
  }

  protected get stacking(): readonly PartKey[] {
    return AvatarConsts.AVATAR_DIR_LAYER[this.direction8] ?? AvatarConsts.AVATAR_LAYER;
  }

  private hasPlayedThrough(): boolean {
    return GApp.timer - this._actionStart >= (this.frameSize || FRAMES_WITHOUT_ART) * this.frameInterval;
  }

  private showPlate(): void {
    if (!this.plate || !this.shown) return;
    // The next tick places it: whoever has yet to appear must not be told by a name that flashes up.
    this.plate.visible = false;
    GApp.avatarLayer.addName(this.plate);
  }

  private placePlate(): void {
    const { plate } = this;
    if (!plate) return;
    plate.x = this.x;
    plate.y = this.y - this.plateHeight;
    plate.alpha = this.alpha;
    plate.visible = this.visible;
  }
}

export function centredBitmap(source: string): Bitmap {
  const bitmap = new Bitmap(resources.getTexture(source));
  return bitmap.set(anchorAtCentre(bitmap));
}
