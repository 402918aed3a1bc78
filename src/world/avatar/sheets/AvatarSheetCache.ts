import { ResCache } from "@/core/resources/caches/ResCache";
import { LoaderConst } from "@/core/resources/loader/LoaderConst";
import { LoaderManager } from "@/core/resources/loader/LoaderManager";
import type { LoaderVO } from "@/core/resources/loader/LoaderVO";
import { FileConst } from "@/core/resources/PATH";
import { StageManager } from "@/core/StageManager";
import { singleton } from "@/core/utils/singleton";
import { showInSlices, type Texture } from "@/engine";
import { siblingUrl } from "@/engine/resources/urls";
import { AvatarSheetVO } from "./AvatarSheetVO";
import type { AvatarSheetData } from "./format";

/** Shares the sheets of figures. They load ahead of tiles and icons, so that figures appear first. */
export class AvatarSheetCache extends ResCache<AvatarSheetVO> {
  static get instance(): AvatarSheetCache {
    return singleton(AvatarSheetCache);
  }

  protected loaderRes(key: string): void {
    LoaderManager.instance.load(key + FileConst.json, this.onFrameList, this, LoaderConst.PRIORITY_HIGHT, key, "json");
  }

  private onFrameList(result: LoaderVO<unknown, string>): void {
    const data = (result.data ?? {}) as AvatarSheetData;
    const sheet = new AvatarSheetVO(result.args, data, result);
    const url = data.file ? siblingUrl(sheet.key, data.file) : sheet.key + FileConst.png;
    LoaderManager.instance.load(url, this.onImage, this, LoaderConst.PRIORITY_HIGHT, sheet, "image");
  }

  private onImage(result: LoaderVO<Texture, AvatarSheetVO>): void {
    const sheet = result.args;
    sheet.setImage(result);
    if (sheet.jsonLvo.data && result.data) void showInSlices(this.upload(sheet, result.data));
    else this.storeFailure(sheet.key, sheet);
  }

  /** A map's figures come all at once. Whole, their sheets would hold up the frame that shows them first. */
  private *upload(sheet: AvatarSheetVO, image: Texture): Generator<void> {
    yield* StageManager.stage.surface?.upload(image) ?? [];
    this.store(sheet.key, sheet);
  }
}
