import { TabFrame } from "@/widgets/kit/TabFrame";
import { petTaskTab } from "../petTaskTab";

/** The tasks that lead to pets, for a player who comes from the main screen. */
export class MSPetTaskFrame extends TabFrame {
  constructor(id: string) {
    super(id, [petTaskTab]);
  }
}
