import { SubTabView } from "@/widgets/kit/SubTabView";
import { athenaTabs } from "../athenaTabs";

/** Athena's screen once she has been won: her favour, and whatever else features raise of hers. */
export class AthenaTogView extends SubTabView {
  constructor() {
    super("AthenaTogView", athenaTabs);
  }
}
