/*
 * Shows borrowed buttons in a panel beside their owner, for one owner at a time. A group button
 * calls `toggle`, which shows or hides; `owner` is the state that tells whether the bar is open
 * and for whom. Showing adds the panel to its layer, places it and listens on the stage for
 * touches elsewhere, and hiding undoes this without disposing the buttons.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { singleton } from "@/core/utils/singleton";
import { type DisplayObject, type PartsOf, type PointerTouch, skin, TileLayout, tiles } from "@/engine";
import { goldPanel } from "@/widgets/theme";

const COLUMNS = 3;
const GAP = 5;

const subBarSkin = skin("TopToolsSecBarSkin", () => {
  const btnGroup = tiles();
  return { root: goldPanel({ padding: 8, touchThrough: false }, btnGroup), parts: { btnGroup } };
});

interface SubBarLook {
  layer: Layer;
  side: "above" | "below";
  /** What closes it, when it happens anywhere else. */
  closesOn: "touchBegin" | "tap";
}

/** The buttons of one group, three to a row, next to the group's button. It borrows them from their bar. */
export class SubBar extends BaseUI<PartsOf<typeof subBarSkin>> {
  /** The group button that it is open for. */
  owner: DisplayObject | undefined;

  constructor(
    id: string,
    private readonly look: SubBarLook,
  ) {
    super(id, subBarSkin);
    this.onTap(this, this.hideBtns);
    this.refreshOn([GEvent.EXIST_FRAME_CHANGE, GEvent.BATTLE_UI_CHANGE], this.hideBtns);
  }

  get isopen(): boolean {
    return this.owner !== undefined;
  }

  toggle(owner: DisplayObject, buttons: readonly DisplayObject[]): void {
    if (this.isopen) this.hideBtns();
    else this.showBtns(owner, buttons);
  }

  showBtns(owner: DisplayObject, buttons: readonly DisplayObject[]): void {
    const { btnGroup } = this.parts;
    // Must come before `owner` is set, since hiding clears it. It also drops the old stage
    // listener if the bar is already open.
    this.hideBtns();
    this.owner = owner;
    btnGroup.layout = new TileLayout({ columns: Math.min(COLUMNS, buttons.length), gap: GAP });
    for (const button of buttons) btnGroup.addChild(button);
    // Placing needs the parent and listening needs the stage, so the bar is added first.
    App.layer.addToLayer(this, this.look.layer);
    this.placeBy(owner);
    this.stage?.on(this.look.closesOn, this.closeIfOutside, this, { capture: true });
  }

  hideBtns(): void {
    // Goes before the removal, after which `stage` would no longer be there.
    this.stage?.off(this.look.closesOn, this.closeIfOutside, this);
    this.owner = undefined;
    this.parts.btnGroup.removeChildren();
    this.removeFromParent();
  }

  private placeBy(owner: DisplayObject): void {
    const below = this.look.side === "below";
    const onStage = below ? owner.localToGlobal(0, owner.height) : owner.localToGlobal(owner.width / 2, 0);
    const { x, y } = this.parent?.globalToLocal(onStage.x, onStage.y) ?? onStage;
    const left = below ? x : x - this.width / 2;
    // Keeps the right edge inside the layer: at x 300 and 150 wide, in a layer of 400, it moves to
    // 250.
    this.set({ x: Math.min(left, App.layer.width - this.width), y: below ? y + GAP : y - this.height });
  }

  private closeIfOutside({ target }: PointerTouch): void {
    // The owner is spared so that its tap can close the bar through `toggle`; otherwise the bar
    // would close here and open again at once.
    if (!this.contains(target) && target !== this.owner) this.hideBtns();
  }
}

export class TopToolsSecBar extends SubBar {
  constructor() {
    super("TopToolsSecBar", { layer: Layer.Popups, side: "below", closesOn: "touchBegin" });
  }

  static get instance(): TopToolsSecBar {
    return singleton(TopToolsSecBar);
  }
}

export class ChatToolsSecBar extends SubBar {
  constructor() {
    super("ChatToolsSecBar", { layer: Layer.Frames, side: "above", closesOn: "tap" });
  }

  static get instance(): ChatToolsSecBar {
    return singleton(ChatToolsSecBar);
  }
}
