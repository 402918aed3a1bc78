import { DeedItem } from "@/activity/deeds/DeedItem";
import { FunnyBagView } from "@/activity/tiers/views/FunnyBagView";

/** The day's tasks, which earn the mascot's food. */
export class FamilyMascotTaskView extends FunnyBagView {
  constructor() {
    super("FamilyMascotTaskView", DeedItem);
  }
}
