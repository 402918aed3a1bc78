/*
 * Labels one tab of the server list, either as the history or with its range of positions.
 */
import { Language } from "@/core/text/Language";
import type { PartsOf } from "@/engine";
import { tabSkin } from "@/widgets/theme";
import { LoadingBaseItemRenderer } from "../kit/LoadingBaseItemRenderer";
import type { ServerGroup } from "./serverGroups";

/** A tab of the server list. */
export class ChangeServerItem extends LoadingBaseItemRenderer<ServerGroup, PartsOf<typeof tabSkin>> {
  constructor() {
    super(tabSkin);
    this.set({ width: 140, height: 50 });
  }

  protected override dataChanged(group: ServerGroup): void {
    // Only a range has si and ei; for 101 to 200 the label is "101-200" followed by the word for
    // servers.
    this.parts.labelDisplay.text = group.history
      ? Language.getString("HISTORY_SERVER")
      : `${group.si}-${group.ei}${Language.getString("SERVER")}`;
  }
}
