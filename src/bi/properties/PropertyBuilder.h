#pragma once

#include "bi/BiWorld.h"
#include "bi/record/IProperty.h"

namespace Bi
{
class IBiSegmentationService;
class IDataContainer;
class IInternalLogger;

// Builds the properties of "main_data", in order. This also stores the values of a first run, counts the day and the
// session, and starts to look up the country.
Properties BuildSystemProperties(
    const BiWorld& world, IDataContainer& data, IInternalLogger& logger, const IBiSegmentationService* segmentation);
}
