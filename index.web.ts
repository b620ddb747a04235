import "expo"; // fast refresh and import() in the browser

const isPhone = innerWidth < 600 || new URLSearchParams(location.search).has("phone");
if (isPhone) void import("./simulator/browser").then(({ startPhone }) => startPhone());
else void import("./simulator/desk/desk").then(({ layDesk }) => layDesk());
