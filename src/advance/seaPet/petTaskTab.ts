import { sceneryName } from "@/widgets/frame/sceneryName";
import { lazyPage, type Tab } from "@/widgets/kit/Tab";
import { SEA_PET_SWITCH } from "./protocol";
import { petTaskDot } from "./redPoints";

/** The page of the tasks that lead to pets, in a form that every frame with tabs can show. */
export const petTaskTab = {
  key: 999,
  label: "mspet_tasks",
  background: sceneryName("sea_pet"),
  switchId: SEA_PET_SWITCH,
  redDot: petTaskDot,
  page: lazyPage("MSPetTaskView", () => import("./views/MSPetTaskView")),
} satisfies Tab;
