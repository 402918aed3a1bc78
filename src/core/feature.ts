import { defineFeature } from "./features/defineFeature";
import { GameSocket } from "./net/GameSocket";

declare module "@/core/App" {
  interface AppMembers {
    socket: GameSocket;
  }
}

export default defineFeature({
  models: () => ({ socket: new GameSocket() }),
});
