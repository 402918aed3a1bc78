/*
 * Draws one lamp of the board together with the goods it has brought. On an update LampView first
 * calls show with the lamp's entry, then playLight if the entry is new since the last update. The
 * red mark lives between these calls: playLight sets it, and a tap on the goods or an unlit state
 * clears it.
 */
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { DrawEffect } from "@/draw/shared/drawArt";
import type { LampDrawInfo } from "@/draw/shared/protocol";
import { Component, group, image, type PartsOf, skin, Tween } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { redDot } from "@/widgets/theme";
import { lampPicture } from "../lampKinds";

const LAMP = { width: 92, height: 116 };
const LIGHT_UP = { zoom: 1.25, ms: 160 };

const lampSkin = skin("FireLampItem", () => {
  const lampImg = image({ left: 0, bottom: 0, width: 92, height: 70 });
  const itemView = goodsItem({ size: 52, horizontalCenter: 0, top: 6, visible: false });
  const redImg = redDot({ right: 12, top: 0 });
  return { root: group(LAMP, lampImg, itemView, redImg), parts: { lampImg, itemView, redImg } };
});

/** One lamp, with what lighting it has brought. */
export class FireLampItem extends Component<PartsOf<typeof lampSkin>> {
  /** @param art The ending of its pictures. */
  constructor(private readonly art: string) {
    super(lampSkin);
    this.parts.itemView.on("tap", () => this.parts.redImg.set({ visible: false }));
  }

  /**
   * Without an entry the lamp turns gray, and its goods and mark disappear. With one, the mark is
   * left as it was, so a later update does not wipe a mark that the player has not tapped yet.
   */
  show(brought: LampDrawInfo["r"][number] | undefined): void {
    const { lampImg, itemView, redImg } = this.parts;
    lampImg.source = lampPicture(`${brought ? "light" : "gray"}${this.art}`);
    itemView.visible = brought !== undefined;
    itemView.data = brought && new GoodsInfo(brought.itemId, brought.count);
    if (!brought) redImg.visible = false;
  }

  /** What it has brought is marked until the player looks at it. */
  playLight(): void {
    this.parts.redImg.visible = true;
    // Grows to 1.25 in 160 ms and shrinks back in another 160 ms.
    Tween.get<FireLampItem>(this).to({ zoom: LIGHT_UP.zoom }, LIGHT_UP.ms).to({ zoom: 1 }, LIGHT_UP.ms);
    this.addChild(App.uiEffFactory.getBurst(DrawEffect.LOTTERY_KAIJIANG2, LAMP.width / 2, LAMP.height / 2));
  }
}
