import { App } from "@/core/App";
import { LazyClass } from "@/core/ui/screens/LazyClass";
import type { DialogView } from "@/guide/story/dialogViews";
import type { StoryNode } from "@/guide/story/StoryNode";
import type { CpNpcForceTextView } from "./views/CpNpcForceTextView";

const VIEW = "CpNpcForceTextView";
const source = new LazyClass<new () => CpNpcForceTextView>(VIEW, () => import("./views/CpNpcForceTextView"));

/** The talk with the spirit spouse, whose view is fetched when the story comes to it. */
export class SpiritTalk implements DialogView {
  private view: CpNpcForceTextView | undefined;
  private isOver = false;

  show(node: StoryNode, done: () => void): void {
    void App.ui.loadView(VIEW, source).then((View) => {
      if (this.isOver) {
        App.ui.releaseArt(VIEW);
        return;
      }
      // Without its view, the story goes on.
      if (!View) {
        done();
        return;
      }
      this.view = new View();
      this.view.own(() => App.ui.releaseArt(VIEW));
      this.view.show(node, done);
    });
  }

  dispose(): void {
    this.isOver = true;
    this.view?.dispose();
  }
}
