import "expo"; // fast refresh and import() in the browser

if (location.hash.startsWith("#gallery")) {
  void import("./simulator/gallery/Gallery").then(({ openGallery }) => openGallery());
} else {
  void import("./simulator/browser").then(({ startPhone }) => startPhone());
}
