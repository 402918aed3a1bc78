import { FunnyMsgProxy } from "@/activity/model/FunnyMsgProxy";
import { DirectBuyMsgProxy } from "@/shop/packs/DirectBuyMsgProxy";

declare module "../driver/page/scope" {
  interface Scope {
    DirectBuyMsgProxy: typeof DirectBuyMsgProxy;
    FunnyMsgProxy: typeof FunnyMsgProxy;
  }
}

export { DirectBuyMsgProxy, FunnyMsgProxy };
