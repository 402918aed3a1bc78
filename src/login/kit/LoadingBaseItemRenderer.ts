/** The login part's list rows need nothing that the engine's do not have. */
export { ItemRenderer as LoadingBaseItemRenderer } from "@/engine";
