import { GEvent } from "@/core/events/GEvent";
import type { BaseUI } from "@/core/ui/views/BaseUI";
import { clearScreens } from "@/widgets/frame/clearScreens";
import type { FunnyVo } from "../model/FunnyVo";

/** Leads the player back to the map once the activity that a screen of its own shows has ended. */
export function closeWithActivity(frame: BaseUI, present: () => FunnyVo | undefined): void {
  frame.addGevent(GEvent.FUNNY_TEMP_UPDATE, () => {
    if (!present()) clearScreens();
  });
}
