import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { StageManager } from "@/core/StageManager";
import { Layer } from "@/core/ui/layers/Layer";
import { BonesData } from "../bones/BonesData";
import { BonesDisplay } from "../bones/BonesDisplay";
import { successActions } from "./successActions";

let banner: BonesDisplay | undefined;

function createBanner(): BonesDisplay {
  const display = new BonesDisplay(IconManager.getBonesByName(BonesData.SUCCESS_TIPS));
  display.set({ name: "SuccessTips", touchEnabled: false });
  display.on("complete", display.dispose, display);
  return display;
}

/** The banner that announces a success: `SuccessTips.playEffect(SuccessTips.shengxing)`. */
export const SuccessTips = {
  ...successActions,

  /** At the stage's centre unless told otherwise. A banner that still shows gives way to the new one. */
  playEffect(action: string, x = 0, y = 0): void {
    if (!Object.hasOwn(successActions, action)) return;
    if (!banner || banner.disposed) banner = createBanner();
    banner.set({ x: x || StageManager.stageWidthHalf, y: y || StageManager.stageHeightHalf });
    // A pop-up that opens meanwhile covers it.
    App.layer.addToLayer(banner, Layer.Popups);
    banner.play(action, 1);
  },
};
