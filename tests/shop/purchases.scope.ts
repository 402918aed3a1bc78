/*
 * Adds three more client objects to the typed page scope, so that journeys can send purchases and
 * claims or report missing goods from within evaluate.
 */
import { FunnyMsgProxy } from "@/activity/model/FunnyMsgProxy";
import { DirectBuyMsgProxy } from "@/shop/packs/DirectBuyMsgProxy";
import { OutputAlert } from "@/widgets/buy/OutputAlert";

declare module "../driver/page/scope" {
  interface Scope {
    DirectBuyMsgProxy: typeof DirectBuyMsgProxy;
    FunnyMsgProxy: typeof FunnyMsgProxy;
    OutputAlert: typeof OutputAlert;
  }
}

export { DirectBuyMsgProxy, FunnyMsgProxy, OutputAlert };
