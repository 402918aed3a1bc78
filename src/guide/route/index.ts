export { ContinuedRoute } from "./ContinuedRoute";
export type { GuideStep, Tip } from "./GuideStep";
export { NoviceRoute } from "./NoviceRoute";
export * from "./steps";
export * from "./tips";
