// Browser versions of the native views that the host provides. Loaded after the base bundle, because they
// register themselves in its UI kit.
import '../views';
