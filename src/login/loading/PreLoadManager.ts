import { loadMainGroup } from "@/core/resources/loadMainGroup";
import { singleton } from "@/core/utils/singleton";

/** Told how far a piece of work is, from 0 to 1. It is told 1 once, when the work has ended. */
export type OnProgress = (fraction: number) => void;

/** Fetches the main part's resources while the player is busy with the login screens. */
export class PreLoadManager {
  static get instance(): PreLoadManager {
    return singleton(PreLoadManager);
  }

  private loading: Promise<void> | undefined;
  private onProgress: OnProgress | undefined;

  setup(): void {
    this.loading ??= loadMainGroup((loaded, total) => loaded < total && this.onProgress?.(loaded / total))
      // The main part asks for whatever is missing again, and tells the player if that fails too.
      .catch(() => {});
  }

  loadProgress(onProgress: OnProgress): void {
    this.setup();
    this.onProgress = onProgress;
    void this.loading?.then(() => onProgress(1));
  }
}
