import "expo"; // fast refresh and import() in the browser
import "./modules/bundles";
