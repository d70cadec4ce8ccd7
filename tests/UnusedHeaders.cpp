// Nothing includes these headers yet. Compiling them here makes sure that they still work when something does.
#include "ads/quality/AdQualityLog.h"
#include "app/developer/DeepLinkTables.h"
#include "game/analytics/aggregators/SilentAggregators.h"
#include "game/analytics/IRsaPublicKeyProvider.h"
#include "kit/look/ParameterColorsViewConfig.h"
