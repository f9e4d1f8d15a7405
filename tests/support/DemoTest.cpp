#include "tests/support/DemoLayer.h"
#include "tests/support/Gallery.h"

GALLERY("demo", [] { return dov::DemoLayer::create(); })
