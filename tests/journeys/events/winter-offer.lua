-- The Christmas offer keeps to its days by the device's clock, also without a network.
require "way/letters"
require "way/shop"

comeBack(35, {date = "2026-12-06T10:00:00"})
zone "Australia/Sydney"
online(false)

local function isOffered(date)
    returnAt(date)
    dismiss()
    return table.concat(events(), " "):find "ChristmasPromotion" ~= nil
end

check(not isOffered "2026-12-14T12:00:00")
check(isOffered "2026-12-14T14:00:00", "no offer, although it is the 15th in Sydney")
check(saved("_EventMachineModel"):find "2026%-12%-28")
check(not isOffered "2026-12-27T14:00:00")

-- After a purchase the offer stays away until the next winter.
online(true)
local function opensAt(date)
    returnAt(date)
    for _ = 1, 6 do
        if visible "Promotion/BuyButton" then return true end
        if not pcall(tap, "CollectButton") then pcall(tap, "CloseButton") end
        run(1.5)
    end
    return false
end
for _, year in ipairs{2027, 2028} do
    check(not opensAt(year .. "-12-01T02:00:00") and opensAt(year .. "-12-16T02:00:00"), year)
    if long() then picture "offer.png" end
    local before = coins()
    buy "Promotion"
    dismiss()
    check(coins() >= before + 800 and not opensAt(year .. "-12-26T02:00:00"))
end
