import { NoviceArrowData } from "@/core/guide/NoviceArrowData";

declare module "../driver/page/scope" {
  interface Scope {
    NoviceArrowData: typeof NoviceArrowData;
  }
}

export { NoviceArrowData };
