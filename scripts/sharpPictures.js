/**
 * Babel plugin. To the browser a required picture is its plain file only, blurred on most screens and whenever it is
 * drawn smaller: this lets the browser load the one made for phones, NAME@3x.png, at the same size.
 */
const { existsSync } = require("node:fs");
const { dirname, resolve } = require("node:path");

const forPhones = (path) => path.replace(/\.png$/, "@3x.png");

module.exports = (api) => {
  if (!api.caller((caller) => caller?.platform === "web")) return {};
  const { template, types } = api;
  const sharp = template.expression(
    `((picture) => Object.assign(picture, { uri: picture.uri.replace(/(@3x)?\\.png$/, "@3x.png") }))(PICTURE)`,
  );
  const done = new WeakSet();
  return {
    visitor: {
      CallExpression(path, { filename }) {
        const name = path.node.arguments[0]?.value;
        if (done.has(path.node) || !types.isIdentifier(path.node.callee, { name: "require" })) return;
        if (!name?.endsWith?.(".png") || !existsSync(resolve(dirname(filename), forPhones(name)))) return;
        done.add(path.node);
        path.replaceWith(sharp({ PICTURE: path.node }));
      },
    },
  };
};
