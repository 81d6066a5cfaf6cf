/*
 * Checks that a stadium scene counts as ready once its asset pack has been delivered, and how
 * often the pack is asked for. The nested Store is both the delivery service and the request it
 * hands out, so changing Status changes the answer of a request already made. CheckAssetIsReady
 * also starts the request, and AskTenTimes repeats it with three frames after each call for the
 * work to go on.
 */
using System.Collections;

namespace Career.Tests.Core;

public sealed class PackTests : IDisposable
{
    private const string Night = "Assets/stadium_demo/stadium_demo_night.scene";

    private readonly TestHost host = TestHost.Headless();
    private readonly Store store = new();

    public PackTests()
    {
        // Field initialisers run first, so the host exists before these singletons are touched.
        PlayAssetDeliverLoader.Instance.Delivery = store;
        ResourcesManager.Instance.SetRemoteAssetBundleLoader(PlayAssetDeliverLoader.Instance);
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_stadium_is_ready_once_its_pack_has_come()
    {
        store.Status = PackStatus.WaitingForWifi;
        Assert.False(AskTenTimes());
        // This scene is ready while the pack for the night scene is still waiting.
        Assert.True(ResourcesManager.Instance.CheckAssetIsReady("Assets/stadium_demo/stadium_demo.scene"));
        store.Status = PackStatus.Delivered;
        Assert.True(AskTenTimes());
        // Two rounds of eleven checks lead to one request and one question about mobile data.
        Assert.Equal((1, 1), (store.Requests, store.Questions));
    }

    [Fact]
    public void A_pack_is_given_up_after_three_failures()
    {
        store.Status = PackStatus.Failed;
        Assert.False(AskTenTimes());
        Assert.Equal(3, store.Requests);
    }

    private bool AskTenTimes()
    {
        for (var i = 0; i < 10; i++)
        {
            ResourcesManager.Instance.CheckAssetIsReady(Night);
            host.Run(3);
        }
        return ResourcesManager.Instance.CheckAssetIsReady(Night);
    }

    private sealed class Store : IAssetDelivery, IPackRequest
    {
        public PackStatus Status { get; set; }
        public string Error => "NetworkError";
        public int Requests { get; private set; }
        public int Questions { get; private set; }

        public IPackRequest Request(string pack)
        {
            Requests++;
            return this;
        }

        public IEnumerator AskForMobileData()
        {
            Questions++;
            yield break;
        }

        public string? Open(string pack) => pack;
    }
}
