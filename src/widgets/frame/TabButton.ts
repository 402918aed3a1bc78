import { BaseClickSelTween } from "@/core/ui/plugins/selectTweens";
import { CENTER, type Image, image, type PartsOf, ToggleButton } from "@/engine";
import { lock, RED_DOT, subTabSkin, tabSkin } from "../theme";

declare module "@/engine/events/DisplayEvents" {
  interface DisplayEvents {
    /** A tab's red dot has come or gone. */
    redPointChange: [];
    /** A tab is to scroll into sight. */
    reveal: [];
  }
}

/** Above the plate, and beneath the red dot. */
const ON_PLATE = 2;

/** A button of a `TabRow`, with words or a picture. */
export class TabButton extends ToggleButton<PartsOf<typeof tabSkin>> {
  /** The key of the tab that it stands for, where a pager has made it. */
  tabKey: number | string | undefined;
  private padlock: Image | undefined;
  private picture: { view: Image; selIcon: string; unselIcon: string } | undefined;

  constructor(skin = tabSkin) {
    super(skin);
    new BaseClickSelTween().registerTarget(this);
  }

  get showRedPoint(): boolean {
    return Boolean(this.icon);
  }

  set showRedPoint(shown: boolean) {
    if (shown === this.showRedPoint) return;
    this.icon = shown ? RED_DOT : undefined;
    this.emit("redPointChange");
  }

  set locked(locked: boolean) {
    if (locked) this.padlock ??= this.addChild(lock({ name: "lock", ...this.lockPlace, width: 16, height: 16 }));
    if (this.padlock) this.padlock.visible = locked;
  }

  /** The words fill a small tab, so its lock hangs on the corner. On a large one, a ribbon may have the left corner. */
  private get lockPlace() {
    return this.skin === subTabSkin ? { left: 0, top: -4 } : { right: 6, top: 2 };
  }

  /** Pins a ribbon to its corner. */
  mark(ribbon: string): this {
    this.addChild(image(ribbon, { left: 0, top: -9, scaleX: 0.55, scaleY: 0.55 }));
    return this;
  }

  /** Marks what is contested across all servers. */
  markGlobal(): this {
    return this.mark("core_json.core_rank_global_png");
  }

  /** Pictures to show on the plate, in place of words. */
  setIcons(selIcon: string, unselIcon: string): void {
    this.picture = {
      view: this.picture?.view ?? this.parts.mainGroup.addChildAt(image(CENTER), ON_PLATE),
      selIcon,
      unselIcon,
    };
    this.invalidateState();
  }

  override invalidateState(): void {
    super.invalidateState();
    if (this.picture) this.picture.view.source = this.selected ? this.picture.selIcon : this.picture.unselIcon;
  }
}
