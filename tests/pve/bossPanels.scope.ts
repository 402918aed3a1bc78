import { RevivalView } from "@/battle/results/views/RevivalView";
import { BossBelongView } from "@/pve/boss/views/BossBelongView";

declare module "@tests/driver/page/scope" {
  interface Scope {
    BossBelongView: typeof BossBelongView;
    RevivalView: typeof RevivalView;
  }
}

export { BossBelongView, RevivalView };
