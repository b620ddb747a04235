import "expo"; // fast refresh and import() in the browser

void import("./simulator/browser").then(({ startPhone }) => startPhone());
