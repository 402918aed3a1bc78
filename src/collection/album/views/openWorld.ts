import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { AlbumType } from "../albumRows";
import { albumWorlds } from "../albumWorlds";

/** The world of a series waits for its first card. */
export function openWorld(type: AlbumType): void {
  if (App.collection.getActiveNum(type) > 0) albumWorlds.find(type)?.open();
  else showTip(`collection08_${type}`);
}
