import { chengFoTabIcon } from "@/guide/chengfo/tabIcon";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { lazyPage, type Tab } from "@/widgets/kit/Tab";
import { PET_TASKS_TAB, SEA_PET_SWITCH } from "./protocol";
import { petTaskDot } from "./redPoints";

/** The page of the tasks that lead to pets, in a form that every frame with tabs can show. */
export const petTaskTab = {
  key: PET_TASKS_TAB,
  label: "mspet_tasks",
  icon: (selected) => chengFoTabIcon(PET_TASKS_TAB, selected),
  background: sceneryName("sea_pet"),
  switchId: SEA_PET_SWITCH,
  redDot: petTaskDot,
  page: lazyPage("MSPetTaskView", () => import("./views/MSPetTaskView")),
} satisfies Tab;
