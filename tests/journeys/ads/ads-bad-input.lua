-- Whatever is wrong with the documents, the files or the start of the service: there are videos, or the game goes on
-- without them.
require "way/ad-units"

local function otherUnits() return unitsDocument({"a2"}, {"b2"}, "c2") end

beginWithVideo({}, {ad_mediation_config = otherUnits()})
check(watchVideo() == "b2")

local withoutValidate, shortUnit, unknownUnit = otherUnits(), otherUnits(), otherUnits()
withoutValidate.Validate = nil
shortUnit.Banners[1].AdUnitConfiguration.AdUnit = unit "2"
for _, document in ipairs{withoutValidate, shortUnit} do
    beginWithVideo({}, {ad_mediation_config = document})
    check(watchVideo() == "b1")
end

start{}
remote("ad_mediation_config", "no JSON")
run(5)
check(watchVideo() == "b1")
check(#exceptions() > 0)

-- An ad unit that the service rejects is requested only once.
unknownUnit.Rewards[1].AdUnitConfiguration.AdUnit = unit "f9"
beginWithVideo({}, {ad_mediation_config = unknownUnit})
check(watchVideo() == "b1")
local requests = reportsOf("ad_requested", "rewarded")
check(requests[1].additional_info.ad_unit == unit "f9" and requests[2].additional_info.ad_unit == unit "b1")

-- The data of an earlier run are damaged.
local window = "sb_banner_state_" .. unit "c1"
beginWithVideo(
    {ads = {fill = {banner = 1}, price = {banner = 0.002, rewarded = 0.01}}},
    {ad_mediation_config = selectorsDocument(), advertising_config = openGates()})
save("_aqs_rewarded_report", '{"Started":[')
save(window, '{"Data":"x"')
frame()
kill()
local catalogue = dataFolder() .. "/files/vor2-ad-unit-catalog.json"
local file = assert(io.open(catalogue, "w"))
file:write '{"Items":'
file:close()
restart()
run(5)
play()
watchVideo()
runUntil(function() return saved(window):find '"Count":[12]' end)
check(not io.open(catalogue))

-- The service answers only after the first attempt has given up.
start{ads = {late = {initialized = 25}}}
run(24)
check(not adReady "rewarded" and level() == 1)
run(8)
check(adReady "rewarded")
check(watchVideo() == "b1")

-- The service does not start, and the game goes on without ads.
start{ads = {startFails = true}}
run(40)
check(logged "MaxController initialization failed" == 0)
run(20)
check(logged "MaxController initialization failed" == 1)
ads{startFails = false}
solve()
run(400)
check(level() == 2 and not adReady "rewarded" and not video "Store")
check(logged "MaxController initialization failed" == 1)
