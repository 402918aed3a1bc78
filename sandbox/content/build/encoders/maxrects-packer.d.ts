// The package's main file cannot be imported by Node, and its module build has no typings of its own.
declare module "maxrects-packer/dist/maxrects-packer.mjs" {
  export * from "maxrects-packer/dist/index";
}
