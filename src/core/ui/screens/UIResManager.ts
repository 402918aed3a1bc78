import { resources } from "@/engine";
import { singleton } from "../../utils/singleton";

/** Named lists of resources that are released together: one list per screen, and any number of others. */
export class UIResManager {
  private readonly _uiResDict = new Map<string, readonly string[]>();
  private readonly _sheetResDict = new Map<string, readonly string[]>();

  static get instance(): UIResManager {
    return singleton(UIResManager);
  }

  addUIRes(screenId: string, ...names: string[]): void {
    this._uiResDict.set(screenId, names);
  }

  addRes(key: string, ...names: string[]): void {
    if (key) this._sheetResDict.set(key, names);
  }

  /** Releases the list of that key or, when there is none, the resource of that name. */
  destroyRes(key: string): void {
    for (const name of this._sheetResDict.get(key) ?? [key]) resources.release(name);
  }

  /** Releases a screen's resources, except those that the kept screens use too. */
  destroyUI(screenId: string, ...keptIds: string[]): void {
    const kept = new Set(keptIds.flatMap((id) => this._uiResDict.get(id) ?? []));
    for (const name of this._uiResDict.get(screenId) ?? []) {
      if (name && !kept.has(name)) resources.release(name);
    }
  }

  destroyAllUI(...keptIds: string[]): void {
    for (const screenId of this._uiResDict.keys()) this.destroyUI(screenId, ...keptIds);
  }
}
