// The host-drawn views, drawn for a browser. Loaded after the base bundle, whose UI kit they draw into.
import '../views';
