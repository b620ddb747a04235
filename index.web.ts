import "expo"; // fast refresh and import() in the browser
import "./modules/bundles";

if (location.hash.startsWith("#gallery")) {
  void import("./simulator/gallery/Gallery").then(({ openGallery }) => openGallery());
}
