#include "services/device/DeviceCategory.h"

#include <gtest/gtest.h>

TEST(DeviceCategoryTest, TellsTabletsFromPhones)
{
    const struct
    {
        Vec2 Pixels;
        float DotsPerInch;
        DeviceCategory Category;
    } cases[] = {
        {{1080, 2400}, 400, DeviceCategory::Phone}, {{1080, 2400}, 300, DeviceCategory::Tablet},
        {{1536, 2048}, 0, DeviceCategory::Tablet},  {{1080, 1920}, 0, DeviceCategory::Phone},
        {{1920, 1080}, 0, DeviceCategory::Phone},   {{1000, 1650}, 0, DeviceCategory::Phone},
    };
    for (const auto& expected : cases)
        EXPECT_EQ(GetDeviceCategory(expected.Pixels, expected.DotsPerInch), expected.Category)
            << expected.Pixels.X << " " << expected.DotsPerInch;
}
