// Nothing includes these yet. Here they are compiled, so that they are sound on the day when something does.
#include "ads/quality/AdQualityLog.h"
#include "app/developer/DeepLinkTables.h"
#include "game/analytics/aggregators/SilentAggregators.h"
#include "game/analytics/IRsaPublicKeyProvider.h"
#include "kit/look/ParameterColorsViewConfig.h"
#include "kit/player/DebugPlayerSettings.h"
