import { resources } from "@/engine";
import { vyr } from "../log/vyr";

/** Readies the theme. Skins are code and arrive with their views, so all there is to fetch is its art and fonts. */
export class ThemeAdapter {
  /** Calls exactly one of the callbacks, never inside the call. */
  getTheme(group: string, onSuccess: () => void, onError: (error: unknown) => void, owner?: unknown): void {
    resources.loadGroup(group).then(
      () => onSuccess.call(owner),
      (error: unknown) => {
        vyr.warn("加载kitData失败！", error);
        onError.call(owner, error);
      },
    );
  }
}
