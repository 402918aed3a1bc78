import { Registry } from "@/core/features/Registry";
import type { JumpId } from "@/core/links/TaskHelp";
import type { Tab } from "@/widgets/kit/Tab";
import type { FunnyVo } from "../model/FunnyVo";

/** How the activities of one type are shown. Whatever is left out is as for most types. */
export interface ActivityPage {
  /** By default the list of its tiers, `FunnyBagView`. Its `preData` gets the activity. */
  page?: Tab["page"];
  /** Whether something waits there; by default a tier to claim. */
  redDot?(activity: FunnyVo): boolean;
  /** Shows it in a screen of its own. By default it is a tab in the frame of its entry group. */
  open?(): void;
  /** Whether that screen is open to the player yet. By default the button of its entry group decides. */
  isOpen?(activity: FunnyVo): boolean;
  /** Where an unreached tier of the list sends the player. */
  goTo?: JumpId | (() => void);
}

const pages = new Registry<number, ActivityPage>("activity pages");

/** Says how activity types are shown, in whatever frame lists them: `addActivityPages({ [ActivityType.X]: { page } })`. */
export function addActivityPages(table: Readonly<Record<number, ActivityPage>>): void {
  for (const [type, page] of Object.entries(table)) pages.register(Number(type), page);
}

export function activityPageOf(type: number): ActivityPage {
  return pages.find(type) ?? {};
}
