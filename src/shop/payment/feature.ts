/*
 * Registers the payment proxy, the only thing this feature contributes.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { PaymentMsgProxy } from "./PaymentMsgProxy";

export default defineFeature({ proxies: [PaymentMsgProxy] });
