import { App } from "@/core/App";

/**
 * A fight of his own waits for a player whose link is broken, or to whom its boss speaks. On a shared map the others
 * fight on.
 */
export const isFightHeld = (): boolean =>
  !App.scene.isMapMoveSys() && (App.socket.state !== "online" || App.story.playing);
