import { LoadingConst } from "@/core/host/LoadingConst";
import { Tween } from "@/engine";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";

const FADE_MS = 200;

/** A skeletal model that loads when it first appears, and stands still while it is out of sight. */
export class LoadingBonesDisplay extends BonesDisplay {
  /** @param folder Under the resource root. */
  constructor(private readonly folder: string) {
    super();
    this.alpha = 0;
  }

  fade(inSight: boolean): void {
    if (inSight) {
      this.source = LoadingConst.res_path + this.folder;
      this.play();
    } else {
      this.stop();
    }
    Tween.removeTweens(this);
    Tween.get<LoadingBonesDisplay>(this).to({ alpha: Number(inSight) }, FADE_MS);
  }
}
