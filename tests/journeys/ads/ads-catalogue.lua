-- The server's list of valid ad units: read with a key, kept in a file, and never in the way of a video.
require "way/ad-units"

local key = "key-of-the-journey"
local documents = {ad_mediation_config = unitsDocument({"a2"}, {"b2"}, "c2")}

local function catalogueRequests()
    local count = 0
    for _, address in ipairs(webRequests()) do
        check(not address:find(key, 1, true))
        if address:find("ad-units.invalid", 1, true) then count = count + 1 end
    end
    return count
end

local function checkKeyIsNowhere()
    check(not os.execute("grep -rqF " .. key .. " '" .. dataFolder() .. "'") and logged(key) == 0)
end

beginWithVideo({}, documents)
check(catalogueRequests() == 0, "the catalogue was requested without a key")

beginWithVideo({ads = {catalog = {key = key, page = 3}}}, documents)
check(watchVideo() == "b2" and catalogueRequests() == 3)
local file = assert(io.open(dataFolder() .. "/files/vor2-ad-unit-catalog.json"))
check(select(2, file:read "a":gsub('"id"', "")) == 8)
file:close()
checkKeyIsNowhere()

-- The list lacks the unit, and arrives during a video that is too short for the rule about the time watched.
start{ads = {catalog = {key = key, units = {unit "a2", unit "c2"}}, late = {reward = 1}}}
remote("ad_mediation_config", {version = "2.0.0", config = documents.ad_mediation_config})
answerTime(12)
run(5)
check(watchVideo() == "b2")
check(watchVideo() == "b1")

-- With a wrong key, and without a connection.
beginWithVideo({ads = {catalog = {key = key, accepts = "another"}}}, documents)
check(watchVideo() == "b2")
online(false)
run(6)
online(true)
check(watchVideo() == "b2" and catalogueRequests() >= 2)
checkKeyIsNowhere()
