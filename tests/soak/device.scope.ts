import { currentStage } from "@tests/driver/page/currentStage";
import { namesOf, shownWithin } from "@tests/driver/page/tree";
import { DamageView2 } from "@/battle/damage/DamageView2";
import { App } from "@/core/App";
import { Bitmap, placeholderTexture } from "@/engine";
import { AvatarPart } from "@/world/avatar/parts/AvatarPart";
import { BgTile } from "@/world/map/background/BgTile";

declare module "@tests/driver/page/scope" {
  interface Scope {
    device: typeof device;
  }
}

let contextControl: WEBGL_lose_context | null | undefined;

function switchContext(action: "loseContext" | "restoreContext", event: string): Promise<void> {
  const canvas = currentStage().surface?.canvas;
  contextControl ??= canvas?.getContext("webgl2")?.getExtension("WEBGL_lose_context");
  return new Promise((resolve) => {
    // The renderer hears the same event, and must be done with it.
    canvas?.addEventListener(event, () => setTimeout(resolve), { once: true });
    contextControl?.[action]();
  });
}

/** What a phone does to a page, and what that leaves on the screen. */
export const device = {
  soundsStarted: 0,

  loseContext: () => switchContext("loseContext", "webglcontextlost"),
  restoreContext: () => switchContext("restoreContext", "webglcontextrestored"),

  setHidden(value: boolean): void {
    Object.defineProperty(document, "hidden", { value, configurable: true });
    document.dispatchEvent(new Event("visibilitychange"));
  },

  countSounds(): void {
    const { start } = AudioBufferSourceNode.prototype;
    AudioBufferSourceNode.prototype.start = function (...args) {
      device.soundsStarted++;
      start.apply(this, args);
    };
  },

  /** How many things are on show: on the map, and as pop-ups, tips and top effects. */
  crowd() {
    const { popLayer, topLayer } = App.layer;
    const onMap = shownWithin(App.avatarLayer);
    const numbers = onMap.filter((shown) => shown instanceof DamageView2).length;
    return { numbers, map: onMap.length, overlays: popLayer.children.length + topLayer.children.length };
  },

  /** The kinds of things on show that lack their art. */
  holes(): string[] {
    const lacksArt = (bitmap: Bitmap) => {
      if (bitmap instanceof BgTile) return !bitmap.texture || bitmap.scaleX !== 1;
      if (bitmap instanceof AvatarPart) return bitmap.model !== "" && !bitmap.texture;
      return bitmap.texture === placeholderTexture();
    };
    const holes = shownWithin(currentStage()).filter((shown) => shown instanceof Bitmap && lacksArt(shown));
    return [
      ...new Set(holes.map((hole) => (hole instanceof AvatarPart ? "AvatarPart" : String(namesOf(hole).at(-1))))),
    ];
  },
};
