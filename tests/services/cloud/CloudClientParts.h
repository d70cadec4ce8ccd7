#pragma once

#include "services/cloud/client/CloudAuth.h"
#include "services/cloud/client/CloudConnection.h"
#include "services/cloud/client/CloudDocuments.h"
#include "services/cloud/client/CloudListeners.h"
#include "services/cloud/client/CloudRemoteConfiguration.h"
#include "services/cloud/client/CloudSession.h"
#include "services/cloud/client/CloudTree.h"
#include "services/cloud/transports/EmbeddedCloudTransport.h"

// The parts of a game that use the cloud, without the rest of the game.
struct CloudClientParts
{
    CloudClientParts(CloudTransport& transport, Clocks& clocks) : Transport(transport), Time(clocks) {}

    CloudTransport& Transport;
    Clocks& Time;
    CloudSession Session{Transport};
    CloudConnection Connection{Transport, Session, Time};
    CloudListeners Listeners{Connection, Session};
    CloudAuth Auth{Connection, Session};
    CloudDocuments Documents{Connection, Listeners, Time};
    CloudTree Tree{Connection, Listeners, Session};
    CloudRemoteConfiguration Configuration{Connection, Listeners, Time};
};
