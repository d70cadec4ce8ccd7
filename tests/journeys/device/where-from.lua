-- The game finds out only once where the player came from.
start{}
run(4)
check(saved "_MediaSource" == "Organic" and logged "applying MediaSource" == 1)
restart()
run(4)
check(logged "applying" == 1)

start{settings = {InstallReferrer = "utm_source=friend&utm_campaign=spring"}}
run(4)
restart()
run(4)
check(saved "_MediaSource" == "friend" and saved "_Campaign" == "spring")
local applied = logged "applying"
restart()
run(4)
check(logged "applying" == applied and saved "_MediaSource" == "friend")
