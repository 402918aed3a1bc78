import { BaseTrumpShow } from "@/advance/show/views/BaseTrumpShow";

/** A fairy that another player has shown in the chat. */
export class FindFairyShow extends BaseTrumpShow {
  constructor() {
    super("FindFairyShow");
  }
}
