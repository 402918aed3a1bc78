import { Container } from "@/engine";
import { SoundIds } from "./SoundIds";
import { SoundManager } from "./SoundManager";

/** Placed in a skin, it makes a tap on its parent sound. It shows nothing and takes no room. */
export class ClickSound extends Container {
  private target?: Container;

  constructor(private readonly sound: string) {
    super();
    this.includeInLayout = false;
    this.on("addedToStage", this.listen, this);
    this.on("removedFromStage", this.stopListening, this);
    this.own(() => this.stopListening());
  }

  private listen(): void {
    this.target = this.parent ?? undefined;
    this.target?.on("tap", this.play, this);
  }

  private stopListening(): void {
    this.target?.off("tap", this.play, this);
    this.target = undefined;
  }

  private play(): void {
    SoundManager.instance.playEff(this.sound);
  }
}

export class ClickSound3 extends ClickSound {
  constructor() {
    super(SoundIds.click_3);
  }
}

/** @public */
export class ClickSound4 extends ClickSound {
  constructor() {
    super(SoundIds.click_4);
  }
}
