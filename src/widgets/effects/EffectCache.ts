import { GConfig } from "@/core/GConfig";
import { ResCache } from "@/core/resources/caches/ResCache";
import { LoaderConst } from "@/core/resources/loader/LoaderConst";
import { LoaderManager } from "@/core/resources/loader/LoaderManager";
import type { LoaderVO } from "@/core/resources/loader/LoaderVO";
import { singleton } from "@/core/utils/singleton";
import type { SpriteSheet } from "@/engine";
import { EffectSheetData } from "./EffectSheetData";

/** Shares effect sheets by key (`GApp.effectCache`). Every request is answered, that for a missing sheet too. */
export class EffectCache extends ResCache<EffectSheetData> {
  private readonly lasting = new Set<string>();

  static get instance(): EffectCache {
    return singleton(EffectCache);
  }

  /** A sheet marked as not temporary outlives the clean-ups, even while nothing plays it. */
  override setTempCache(key: string, isTemporary: boolean): void {
    if (isTemporary) {
      if (this.lasting.delete(key)) this.delCache(key);
    } else if (!this.lasting.has(key)) {
      this.lasting.add(key);
      this.addCache(key);
    }
  }

  protected loaderRes(key: string): void {
    const url = `${GConfig.PATH_EFFECT}${key}.json`;
    LoaderManager.instance.load(url, this.onLoaded, this, LoaderConst.PRIORITY_DEFAULT, key, "sheet");
  }

  private onLoaded(record: LoaderVO<SpriteSheet, string>): void {
    const sheet = new EffectSheetData(record.args, record.data, record);
    if (record.data) this.store(sheet.key, sheet);
    else this.storeFailure(sheet.key, sheet);
  }
}
