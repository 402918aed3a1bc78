import type { Container, DisplayObject } from "@/engine";

/** What skeletal figures need of the layer that holds the map's figures. Open: the world adds the rest. */
export interface FigureLayer extends Container {
  register(view: DisplayObject): void;
  unregister(view: DisplayObject): void;
}

declare module "@/core/GApp" {
  interface GAppMembers {
    avatarLayer: FigureLayer;
  }
}
