import type { TabButton } from "@/widgets/frame/TabButton";
import type { FunnyVo } from "../../model/FunnyVo";
import { FunnyTopBtn } from "../FunnyTopBtn";

/** The tab of a race across servers, with its mark. */
export const crossTab = (activity: FunnyVo): TabButton => new FunnyTopBtn(activity).markGlobal();
