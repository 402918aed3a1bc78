import { image } from "@/engine";
import type { TabButton } from "@/widgets/frame/TabButton";
import type { FunnyVo } from "../../model/FunnyVo";
import { FunnyTopBtn } from "./FunnyTopBtn";

/** The tab of a race across servers, with its mark. */
export function crossTab(activity: FunnyVo): TabButton {
  const button = new FunnyTopBtn(activity);
  button.addChild(image("core_json.core_rank_global_png", { left: 0, top: 0, scaleX: 0.6, scaleY: 0.6 }));
  return button;
}
