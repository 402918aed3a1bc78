export { createStage } from "./createStage";
export { drawQueue } from "./drawQueue";
