import { sceneryName } from "@/widgets/frame/sceneryName";
import { lazyPage, type Tab } from "@/widgets/kit/Tab";
import { GATHER_SWITCH } from "./protocol";
import { gatherDot } from "./redPoints";

/** The gather's page, in a form that every frame with tabs can show. */
export const gatherTab = {
  key: 2,
  label: "gather_tab",
  title: "gather_title",
  background: sceneryName("gather"),
  switchId: GATHER_SWITCH,
  redDot: gatherDot,
  page: lazyPage("GatherView", () => import("./views/GatherView")),
} satisfies Tab;
