import "./modules/bundles";
