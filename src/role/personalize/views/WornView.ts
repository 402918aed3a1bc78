/*
 * Previews a portrait on the player by mixing the given entry with what is in use. One head view
 * and one chat bubble lie on the same centre, and `show` makes exactly one of them visible
 * according to the entry's masType.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Component, type GroupProps, group, type PartsOf, skin } from "@/engine";
import { chatFrame } from "@/widgets/names/BaseChatFrameView";
import { headView } from "@/widgets/names/BaseHeadView";
import { PortraitPart } from "../protocol";

/**
 * As a share of the side: a preview of 150 gets a bubble 150 wide and 75 high.
 */
const BUBBLE_HEIGHT = 0.5;

/**
 * A factory, because the size is built into the parts and so each side needs its own skin.
 */
const wornSkin = (side: number) =>
  skin("WornView", () => {
    const head = headView({ horizontalCenter: 0, verticalCenter: 0, size: side });
    const bubble = chatFrame({ horizontalCenter: 0, verticalCenter: 0, visible: false });
    return { root: group({ width: side, height: side }, head, bubble), parts: { head, bubble } };
  });

/** A head, a head frame or a chat frame, worn by the player in place of the one in use. */
export class WornView extends Component<PartsOf<ReturnType<typeof wornSkin>>> {
  constructor(private readonly side: number) {
    super(wornSkin(side));
  }

  show({ masType, sonType }: UpgradeTemp): void {
    const { head, bubble } = this.parts;
    const { sex, currentFrame, currentHead } = App.playerVo;
    bubble.visible = masType === PortraitPart.ChatFrame;
    head.visible = !bubble.visible;
    // A head is drawn in the current frame. Whatever is neither chat frame nor head is taken as a
    // head frame, drawn round the current head.
    if (bubble.visible) bubble.setData(sonType, this.side, this.side * BUBBLE_HEIGHT);
    else if (masType === PortraitPart.Head) head.setData(sex, currentFrame, sonType);
    else head.setData(sex, sonType, currentHead);
  }
}

/**
 * The spread turns omitted props into an empty object, so `set` is given an object either way.
 */
export const wornView = (side: number, props?: GroupProps): WornView => new WornView(side).set({ ...props });
