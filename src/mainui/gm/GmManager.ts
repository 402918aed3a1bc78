import type { GmCommandInfo } from "@/core/common/gmProtocol";
import { singleton } from "@/core/utils/singleton";

/** The commands that the server offers a game master (`App.gm`). */
export class GmManager {
  GmInfo: readonly GmCommandInfo[] = [];

  static get instance(): GmManager {
    return singleton(GmManager);
  }
}
